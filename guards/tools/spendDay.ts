import { features } from "#sandbox/server/features";
import type { Role } from "#sandbox/server/Role";

/** Uses up a part of everything that the role may do in a day. */
export function spendDay(role: Role): void {
	for (const feature of features) {
		const state: Record<string, unknown> = { ...feature.of(role) };
		for (const [name, fresh] of Object.entries(feature.freshDay(role)))
			if (typeof fresh === "number" && state[name] === fresh)
				Object.assign(feature.of(role), { [name]: fresh ? fresh - 1 : 1 });
	}
}
