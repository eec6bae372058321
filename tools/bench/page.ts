import { type Comparison, compare } from "./Comparison";

// Each module beside this one that ends in ".bench.ts" exports its comparisons by default.
const modules = import.meta.glob<Comparison[]>("./*.bench.{ts,tsx}", {
	eager: true,
	import: "default",
});

export const results = Object.values(modules).flat().map(compare);
