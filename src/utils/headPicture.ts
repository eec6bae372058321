/** A general's head, for the place of a large portrait that does not exist; nothing for other pictures. */
export function headPicture(path: string): string | undefined {
	const [, name] = /^images\/General(?:Bust|Scroll)\/(.+)$/i.exec(path) ?? [];
	return name && `images/General/${name}`;
}
