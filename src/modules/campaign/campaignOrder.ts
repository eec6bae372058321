import { app } from "#framework/app";

/** A country's first campaign stands before its second one. */
const BEFORE: Readonly<Record<number, number>> = { 29: 34, 30: 33, 31: 35 };

/** Puts normal campaigns into the order of the story, and fills a gap with what follows the campaign before it. */
export function inStoryOrder(ids: readonly number[]): number[] {
	const { campaign } = app.staticData;
	const order = ids.slice(0, 1);
	for (const [index, id] of ids.entries()) {
		if (order.includes(id)) continue;
		if (ids.includes(campaign.getById(id)?.parentId ?? 0)) {
			const later = order.indexOf(BEFORE[id] ?? 0);
			order.splice(later < 0 ? order.length : later, 0, id);
			continue;
		}
		const next = campaign.getNextCampagins(ids[index - 1] ?? 0);
		if (!next.length) break;
		const main = next.filter(({ bindObjectId }) => !bindObjectId);
		order.push(...main.map(({ ident }) => ident));
		if (main.length < next.length) order.push(...ids.slice(index));
	}
	return [...new Set(order)];
}
