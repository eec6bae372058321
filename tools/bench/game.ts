import { app } from "#framework/app";
import "./scriptTime";
import { type Budget, time } from "./Budget";
import type { Result } from "./Result";

// Each module beside this one that ends in ".budget.ts" exports its budgets by default. They run as `elder`.
const modules = import.meta.glob<Budget[]>("./*.budget.ts", {
	eager: true,
	import: "default",
});

export const results: Result[] = [];
for (const budget of Object.values(modules).flat()) {
	results.push(await time(budget));
	app.ui.hideAll();
}
