import { expect, test } from "vitest";
import { table } from "../../pack";
import { personOf } from "./people";

test("only Guan Yu wears a green cap, which is famous; on others it mocks a deceived husband", () => {
	const tables = ["General", "NPCDialog", "Patrol", "Women", "WomenTalk"];
	const rows = JSON.stringify(tables.map((name) => table(name as "General")));
	const faces = new Set(rows.match(/General\/\w+(?=\.\w+")/g));
	expect(faces.size).toBeGreaterThan(100);
	const green = [...faces].filter((face) => {
		const { hat, cloth } = personOf(`images/${face.toLowerCase()}`).traits;
		return hat === "wrap" && cloth === "malachite";
	});
	expect(green).toEqual(["General/guanyu"]);
});
