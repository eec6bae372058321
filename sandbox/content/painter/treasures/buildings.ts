import { drawHall, type HallShape } from "../places/buildings/hall";
import { drawBoat } from "../places/nature/boat";
import { type Drawing, darkWood, form, gold, mark, redSilk } from "./form";

const house =
	(shape: HallShape, unit: number, y: number): Drawing =>
	(pen) =>
		drawHall(pen, 50, y, shape, { unit, shadow: false });

export const palace = house(
	{ width: 5.4, depth: 3.8, storeys: 2, tiles: "green", steps: true },
	8.4,
	66,
);

export const pagoda = house(
	{ width: 3, depth: 3, storeys: 5, tiles: "blue", taper: 0.86, height: 1.1 },
	7.6,
	78,
);

export const junk: Drawing = (pen) => drawBoat(pen, 47, 84, { size: 0.62 });

/** What merchants reckon with. */
export const abacus: Drawing = (pen) => {
	form(pen, "M4,20 H96 V84 H4Z M12,28 V76 H88 V28Z", darkWood, { edge: 2 });
	for (let i = 0; i < 7; i++) {
		const x = 18 + i * 10.7;
		mark(pen, `M${x},28 V76`, 1.6, "#e2b962");
		const raised = (i * 5) % 4;
		for (let bead = 0; bead < 5; bead++) {
			const y = bead
				? 51 + bead * 5.4 - (bead <= raised ? 3 : 0)
				: 31 + (i % 2) * 6;
			form(pen, `M${x - 4.6},${y} q4.6,-4 9.2,0 q-4.6,4.6 -9.2,0Z`, redSilk, {
				edge: 0.8,
				line: 1,
			});
		}
	}
	form(pen, "M12,44 H88 V48 H12Z", gold, { edge: 0.6, line: 1 });
};
