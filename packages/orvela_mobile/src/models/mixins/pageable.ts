import type { Link } from "orvela_mobile/framework/link";
import type { AbstractClass, Resource } from "orvela_mobile/framework/resource";
import { Url } from "orvela_mobile/url";
import { resetFromAddress } from "./resetFromAddress";

/** The highest number of pages that the pager offers, even if the server names a higher one. */
const MAX_PAGES = 9999;

/** The number of the current page and the URLs of other pages, from the server's reply. */
interface Place {
  nextHref?: string;
  previousHref?: string;
  pageTemplate?: string;
  pageCount?: number;
  pageNumber?: number;
}

/** A mixin for lists that the server sends in pages: `class News extends pageable(BaseCollection)<NewsItem>`. */
export function pageable<Base extends AbstractClass<Resource>>(Base: Base) {
  abstract class Pageable extends Base {
    declare private place?: Place;

    override parseLinksNext([link]: Link[]): void {
      this.keep({ nextHref: link?.getHref() });
    }

    override parseLinksPrevious([link]: Link[]): void {
      this.keep({ previousHref: link?.getHref() });
    }

    override parseLinksPage([link]: Link[]): void {
      const data = link?.getData() as { page_count?: number; current_page?: number } | undefined;
      this.keep({
        pageTemplate: link?.getHref(),
        pageCount: Math.min(Number(data?.page_count), MAX_PAGES) || undefined,
        pageNumber: Number(data?.current_page) || undefined,
      });
    }

    hasNextPage(): boolean {
      return Boolean(this.place?.nextHref);
    }

    hasPreviousPage(): boolean {
      return Boolean(this.place?.previousHref);
    }

    getPages(): { pageNumber: number }[] {
      return Array.from({ length: this.place?.pageCount ?? 0 }, (_, position) => ({
        pageNumber: position + 1,
      }));
    }

    currentPageNumber(): number {
      return this.place?.pageNumber ?? 1;
    }

    fetchNextPage(options?: object): Promise<void> {
      return this._getPageFromHref(this.place?.nextHref, options);
    }

    fetchPreviousPage(options?: object): Promise<void> {
      return this._getPageFromHref(this.place?.previousHref, options);
    }

    fetchPage(pageNumber: number): Promise<void> {
      const { pageTemplate, pageCount } = this.place ?? {};
      if (!pageTemplate || !pageCount) {
        throw new Error("Attempted to fetch a page before a Page link was parsed");
      }
      if (pageNumber > pageCount) {
        throw new Error(
          `Attempted to get page with pageNumber ${pageNumber} which was higher than the pageCount ${pageCount}`,
        );
      }
      return this._getPageFromHref(Url.expandTemplate(pageTemplate, { page: pageNumber }));
    }

    fetchCurrentPage(): Promise<void> {
      return this.fetchPage(this.currentPageNumber());
    }

    /** Fetches a page. If the page no longer exists, because its items were deleted, fetches the final page instead. */
    override async fetchUrlWithResourceClone(url: string, options?: object): Promise<this> {
      const copy = await super.fetchUrlWithResourceClone(url, options);
      const { pageTemplate, pageCount } = copy.place ?? {};
      if (!pageTemplate || !pageCount || copy.currentPageNumber() <= pageCount) return copy;
      const lastPage = Url.expandTemplate(pageTemplate, { page: pageCount });
      return super.fetchUrlWithResourceClone(lastPage, options);
    }

    _getPageFromHref(href: string | undefined, options?: object): Promise<void> {
      if (!href) throw new Error("Attempted to get page from null href");
      return resetFromAddress(this, href, options);
    }

    /**
     * Stores the number of the current page and the URLs of other pages. A temporary copy of a list also stores them
     * in the original list.
     */
    private keep(told: Place) {
      this.place = { ...this.place, ...told };
      this.clonedResource?.keep(told);
    }
  }
  return Pageable;
}
