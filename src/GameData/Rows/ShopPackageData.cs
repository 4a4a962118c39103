/*
 * Groups five products under one package id, each product naming its type, id and amount.
 */
namespace Brightmere.GameData;

/// <summary>The contents of a package.</summary>
public sealed class ShopPackageData : DataRecord
{
    public PRODUCTGROUP[] StructPRODUCTGROUP = new PRODUCTGROUP[5];

    protected override void Fields(DataCodec row) => row.Field(ref Index).Groups(ref StructPRODUCTGROUP, 5);

    public struct PRODUCTGROUP : IDataGroup
    {
        public PRODUCTTYPE ProductType;
        /// <summary>
        /// Separate from the row's inherited Index, which identifies the package itself.
        /// </summary>
        public int Index; // the product's id
        public int Amount;

        public void Fields(DataCodec row) => row.Field(ref ProductType).Field(ref Index).Field(ref Amount);
    }
}
