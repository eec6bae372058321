interface Place {
	readonly x: number;
	readonly y: number;
}

/** Distance between two marks of a road. */
const STRIDE = 26;
/** How far a road bends from the straight way, as a part of its length. */
const SWAY = 0.06;

/** Where the marks of a road lie on a map. It sways to one side, then to the other, unless it is straight. */
export function roadMarks(
	from: Place,
	to: Place,
	isStraight: boolean,
): Place[] {
	const [across, up] = [to.x - from.x, to.y - from.y];
	const count = Math.round(Math.hypot(across, up) / STRIDE);
	return Array.from({ length: count }, (_, i) => {
		const part = i / count;
		const bend = isStraight ? 0 : Math.sin(part * 2 * Math.PI) * SWAY;
		return {
			x: from.x + across * part - up * bend,
			y: from.y + up * part + across * bend,
		};
	});
}
