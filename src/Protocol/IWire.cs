namespace Brightmere.Protocol;

/// <summary>A record that travels between client and server; without a body it carries nothing.</summary>
public interface IWire
{
    /// <summary>Reads or writes the fields in their wire order, which is often not the order of their
    /// declaration.</summary>
    void Wire(PacketStream s) { }
}
