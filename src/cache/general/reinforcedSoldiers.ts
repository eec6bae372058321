/** What each reinforced soldier has become, from the server's text "base,present|…". */
export function reinforcedSoldiers(text: string): Map<number, number> {
	const pairs = text.split("|").filter((pair) => pair.includes(","));
	return new Map(
		pairs.map((pair) => pair.split(",").map(Number) as [number, number]),
	);
}
