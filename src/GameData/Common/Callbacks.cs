/*
 * Names the shapes of callbacks that take at most one argument and return nothing, a float or a
 * bool.
 */
namespace Brightmere.GameData;

public delegate void DefaultDelegate();
public delegate void DelegateBool(bool param);
public delegate void DelegateInt(int param);
public delegate void DelegateFloat(float param);
public delegate void DelegateObject(object obj);
public delegate float FloatDelegate();
public delegate bool BoolDelegate();
public delegate bool BoolDelegateInt(int param);
