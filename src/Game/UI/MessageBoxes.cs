namespace Brightmere.Game;

/// <summary>The buttons of a message box.</summary>
public enum MODAL_TYPE { OK, OKCANCEL, YESNO, INVENTORYCANCEL }

/// <summary>The player's answer to a message box.</summary>
public enum MSGBOX_RESULT { YES = 0, OK = 0, NO = 1, CANCEL = 1 }

/// <summary>Told the answer to a message box.</summary>
public delegate void DelegateMsgBoxResult(MSGBOX_RESULT result);
