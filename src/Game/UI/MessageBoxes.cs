namespace Brightmere.Game;

/// <summary>The buttons of a message box.</summary>
public enum MODAL_TYPE { OK, OKCANCEL, YESNO, INVENTORYCANCEL, Total }

/// <summary>The player's answer to a message box. A single button says yes, cancelling says no.</summary>
public enum MSGBOX_RESULT { YES, NO, Max }

/// <summary>Told the answer to a message box.</summary>
public delegate void DelegateMsgBoxResult(MSGBOX_RESULT result);
