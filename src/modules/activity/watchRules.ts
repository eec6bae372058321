import { app } from "#framework/app";

/** Returns a check that the activity still has the rules and the time that it has now. */
export function watchRules(type: number): () => boolean {
	const read = () => app.role.activity.getActivityTotalData(type);
	const then = read();
	return () => {
		const now = read();
		return (
			now === then ||
			(now?.startTime === then?.startTime &&
				now?.endTime === then?.endTime &&
				now?.activityInfo === then?.activityInfo)
		);
	};
}
