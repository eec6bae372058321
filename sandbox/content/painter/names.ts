import weaponTable from "../tables/ExclusiveWeapon.json?raw";
import formationTable from "../tables/Formation.json?raw";
import generalTable from "../tables/General.json?raw";
import itemTable from "../tables/Items.json?raw";
import materialTable from "../tables/Material.json?raw";
import bookTable from "../tables/MilitaryBook.json?raw";
import tallyTable from "../tables/SeniorMedal.json?raw";
import sealTable from "../tables/SoulSeal.json?raw";
import supremacyTable from "../tables/Supremacy.json?raw";
import typeTable from "../tables/Types.json?raw";
import womenTable from "../tables/Women.json?raw";

/** What pictures show of the world's tables: names, and what stands behind a number. */
type Rows<Row> = Readonly<Record<string, Row>>;

/** Reads a table when a picture first needs it. */
function table<Row, Found>(
	text: string,
	rows: (table: never) => Rows<Row>,
	entry: (row: Row) => readonly [key: string | number, found: Found],
): (key: string | number) => Found | undefined {
	let found: ReadonlyMap<string, Found> | undefined;
	return (key) => {
		found ??= new Map(
			Object.values(rows(JSON.parse(text) as never)).map((row) => {
				const [name, value] = entry(row);
				return [String(name).toLowerCase(), value];
			}),
		);
		return found.get(String(key).toLowerCase());
	};
}

interface Named {
	readonly ident: number;
	readonly name: string;
}

const base = (file: string) => file.replace(/^.*\//, "").replace(/\.\w+$/, "");

export const generalName = table(
	generalTable,
	(t: { General: Rows<Named & { icon: string }> }) => t.General,
	(row) => [base(row.icon), row.name],
);

/** By the file that writes it. */
export const sealName = table(
	sealTable,
	(t: { Seal: Rows<Named & { picName: string }> }) => t.Seal,
	(row) => [base(row.picName), row.name.replace(/^.*·/, "")],
);

/** The troops whom a tally commands, by its file. */
export const tallyName = table(
	tallyTable,
	(t: { SeniorMedal: Rows<Named & { icon: string }> }) => t.SeniorMedal,
	(row) => [base(row.icon), row.name.replace(/兵符$/, "")],
);

export const weaponName = table(
	weaponTable,
	(t: { ExclusiveWeapon: Rows<Named> }) => t.ExclusiveWeapon,
	(row) => [row.ident, row.name],
);

export const bookName = table(
	bookTable,
	(t: { MilitaryBook: Rows<Named & { bookId: number }> }) => t.MilitaryBook,
	(row) => [row.bookId, row.name],
);

export const womanName = table(
	womenTable,
	(t: { Woman: Rows<Named> }) => t.Woman,
	(row) => [row.ident, row.name],
);

export const stageName = table(
	supremacyTable,
	(t: { Task: Rows<Named> }) => t.Task,
	(row) => [row.ident, row.name],
);

/** What the store calls the thing of this file. */
export const itemName = table(
	itemTable,
	(t: { Items: Rows<Named & { icon: string }> }) => t.Items,
	(row) => [base(row.icon), row.name],
);

export const materialName = table(
	materialTable,
	(t: { Material: Rows<Named & { icon: string }> }) => t.Material,
	(row) => [base(row.icon), row.name],
);

/** What a kind of goods is called whose picture is this file. */
export const goodsName = table(
	typeTable,
	(t: { Cost: [{ Type: Rows<{ name: string; icon: string }> }] }) =>
		t.Cost[0].Type,
	(row) => [base(row.icon), row.name],
);

/** The picture that stands for a kind of goods. */
export const goodsPicture = table(
	typeTable,
	(t: { Cost: [{ Type: Rows<{ ident: number; icon: string }> }] }) =>
		t.Cost[0].Type,
	(row) => [row.ident, base(row.icon)],
);

type Places = Rows<number>;

interface FormationRow {
	readonly ident: number;
	readonly icon: string;
	readonly new_location: Places;
}
const formations = (t: { Formation: Rows<FormationRow> }) => t.Formation;

/** From which level each of its nine places can be taken; 0: never. */
export const placesByNumber = table(formationTable, formations, (row) => [
	row.ident,
	row.new_location,
]);
export const placesByName = table(formationTable, formations, (row) => [
	base(row.icon),
	row.new_location,
]);
