import type { Link } from "orvela_mobile/framework/link";
import type { AbstractClass, Resource } from "orvela_mobile/framework/resource";
import { Url } from "orvela_mobile/url";
import { resetFromAddress } from "./resetFromAddress";

/** More than anybody turns, and as many as a list of them can bear. */
const MAX_PAGES = 9999;

/** A list that the server delivers in pages: `class News extends pageable(BaseCollection)<NewsItem>`. */
export function pageable<Base extends AbstractClass<Resource>>(Base: Base) {
  abstract class Pageable extends Base {
    declare private _nextHref?: string;
    declare private _previousHref?: string;
    declare private _pageTemplateLink?: string;
    declare private _pageCount?: number;
    declare private _currentPageNumber?: number;

    override parseLinksNext([link]: Link[]): void {
      this.keep({ _nextHref: link?.getHref() });
    }

    override parseLinksPrevious([link]: Link[]): void {
      this.keep({ _previousHref: link?.getHref() });
    }

    override parseLinksPage([link]: Link[]): void {
      const data = link?.getData() as { page_count?: number; current_page?: number } | undefined;
      this.keep({
        _pageTemplateLink: link?.getHref(),
        _pageCount: Math.min(Number(data?.page_count), MAX_PAGES) || undefined,
        _currentPageNumber: Number(data?.current_page) || undefined,
      });
    }

    hasNextPage(): boolean {
      return Boolean(this._nextHref);
    }

    hasPreviousPage(): boolean {
      return Boolean(this._previousHref);
    }

    getPages(): { pageNumber: number }[] {
      return Array.from({ length: this._pageCount ?? 0 }, (_, position) => ({ pageNumber: position + 1 }));
    }

    currentPageNumber(): number {
      return this._currentPageNumber || 1;
    }

    fetchNextPage(options?: object): Promise<void> {
      return this._getPageFromHref(this._nextHref, options);
    }

    fetchPreviousPage(options?: object): Promise<void> {
      return this._getPageFromHref(this._previousHref, options);
    }

    fetchPage(pageNumber: number): Promise<void> {
      if (!this._pageTemplateLink || !this._pageCount) {
        throw new Error("Attempted to fetch a page before a Page link was parsed");
      }
      if (pageNumber > this._pageCount) {
        throw new Error(
          `Attempted to get page with pageNumber ${pageNumber} which was higher than the pageCount ${this._pageCount}`,
        );
      }
      return this._getPageFromHref(Url.expandTemplate(this._pageTemplateLink, { page: pageNumber }));
    }

    fetchCurrentPage(): Promise<void> {
      return this.fetchPage(this.currentPageNumber());
    }

    /** A page may be gone by now, its last member deleted: then it is the last one that there is. */
    override async fetchUrlWithResourceClone(url: string, options?: object): Promise<this> {
      const copy = await super.fetchUrlWithResourceClone(url, options);
      const { _pageTemplateLink, _pageCount } = copy;
      if (!_pageTemplateLink || !_pageCount || copy.currentPageNumber() <= _pageCount) return copy;
      const lastPage = Url.expandTemplate(_pageTemplateLink, { page: _pageCount });
      return super.fetchUrlWithResourceClone(lastPage, options);
    }

    _getPageFromHref(href: string | undefined, options?: object): Promise<void> {
      if (!href) throw new Error("Attempted to get page from null href");
      return resetFromAddress(this, href, options);
    }

    /** A copy that reads a page tells the list it was made for where that page stands. */
    private keep(fields: object) {
      Object.assign(this, fields);
      if (this.clonedResource) Object.assign(this.clonedResource, fields);
    }
  }
  return Pageable;
}
