/** Reader over the whole content of a table. */
export class DataTable<Content extends object> {
	/** Has no member when the table could not be had. */
	constructor(readonly data: Readonly<Partial<Content>>) {}
}
