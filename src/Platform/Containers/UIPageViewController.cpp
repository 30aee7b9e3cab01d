/*
 * Turns pages in a paging scroll view that has room for the current page and its neighbours. At
 * rest only the current page's view is in it; scrolling away picks the incoming page and adds its
 * view, and settle() decides which of the two stays. Swipes and animated setViewControllers()
 * calls share this path, and isSwipe_ tells them apart for the delegate.
 */
#include "Platform/Containers/UIPageViewController.h"

#include "Platform/Containers/ChildExchange.h"
#include "Platform/Views/ArrangedView.h"
#include "Platform/Views/UIScreen.h"

void UIPageViewController::setDataSource(Weak<UIPageViewControllerDataSource> source)
{
    dataSource_ = std::move(source);
    findNeighbours();
}

void UIPageViewController::loadView()
{
    const auto view = std::make_shared<ArrangedView>(*this, UIScreen::main().bounds(), [this] { arrange(); });
    view->setClipsToBounds(true);
    scrollView_ = std::make_shared<UIScrollView>();
    scrollView_->setPagingEnabled(true);
    scrollView_->setShowsHorizontalScrollIndicator(false);
    scrollView_->setShowsVerticalScrollIndicator(false);
    scrollView_->setScrollsToTop(false);
    scrollView_->setDelegate(Weak<UIPageViewController>(this));
    view->addSubview(scrollView_);
    setView(view);
    if (page_)
        scrollView_->addSubview(page_->view());
    findNeighbours();
}

double UIPageViewController::placeOf(const Page &page) const
{
    return double(std::ranges::find(pages_, page) - pages_.begin()) * pageWidth();
}

void UIPageViewController::setPages(std::vector<Page> pages)
{
    // A missing neighbour is dropped, so there is nothing to scroll to on that side. Reversing for
    // right to left keeps pages_ in screen order, on which the offsets rely.
    std::erase(pages, nullptr);
    if (view()->isRightToLeft())
        std::ranges::reverse(pages);
    const std::vector<Page> old = std::exchange(pages_, pages);
    exchangeChildren(*this, old, pages, [](const Page &) {});
    arrange();
}

void UIPageViewController::findNeighbours()
{
    // Replacing pages_ in mid-turn would shift the offsets; settle() calls this again once coming_
    // is cleared.
    if (!scrollView_ || !page_ || coming_)
        return;
    if (dataSource_)
        setPages({dataSource_->pageViewControllerBefore(*this, page_), page_,
                  dataSource_->pageViewControllerAfter(*this, page_)});
    else
        setPages({page_});
}

void UIPageViewController::arrange()
{
    // Makes scrollViewDidScroll() ignore the offset changes made here. The old value is restored
    // later, so a nested call doesn't lift the guard early.
    const bool wasArranging = std::exchange(isArranging_, true);
    const QSizeF size = view()->bounds().size();
    // Half the gap hangs over each side: a width of 320 and a spacing of 20 give a frame from -10
    // to 330, with pages 340 apart and inset by 10.
    scrollView_->setFrame({-spacing_ / 2, 0, size.width() + spacing_, size.height()});
    scrollView_->setContentSize({double(pages_.size()) * pageWidth(), size.height()});
    for (const Page &page : {page_, coming_}) {
        if (page)
            page->view()->setFrame({placeOf(page) + spacing_ / 2, 0, size.width(), size.height()});
    }
    if (page_ && !coming_)
        scrollView_->setContentOffset({placeOf(page_), 0});
    isArranging_ = wasArranging;
}

void UIPageViewController::setViewControllers(const std::vector<Page> &pages, Direction direction, bool animated,
                                              std::function<void(bool)> completion)
{
    const Page next = pages.empty() ? nullptr : pages.front();
    if (coming_)
        settle(); // finish the running transition first
    // With nothing to animate, the page is swapped at once. This has to follow settle(), which may
    // change page_.
    if (next == page_ || !scrollView_ || !page_ || !next || !animated || !isVisible()) {
        const Page old = std::exchange(page_, next);
        if (old != next && scrollView_)
            exchangeShownChild(*this, *scrollView_, old, next);
        findNeighbours();
        if (completion)
            completion(true);
        return;
    }
    completion_ = std::move(completion);
    isSwipe_ = false;
    // In a left to right layout, Reverse makes page_ the second page, so arrange() first moves the
    // offset there and the animation runs back to 0.
    setPages(direction == Direction::Forward ? std::vector{page_, next} : std::vector{next, page_});
    scrollView_->setContentOffset({placeOf(next), 0}, true);
}

void UIPageViewController::scrollViewDidScroll(UIScrollView &)
{
    if (isArranging_ || !page_)
        return;
    const double way = scrollView_->contentOffset().x() - placeOf(page_);
    const size_t own = size_t(std::ranges::find(pages_, page_) - pages_.begin());
    if (way > 0.5 && own + 1 < pages_.size())
        setComing(pages_[own + 1]);
    else if (way < -0.5 && own > 0)
        setComing(pages_[own - 1]);
}

void UIPageViewController::setComing(const Page &page)
{
    if (coming_ == page)
        return;
    if (const Page previousIncoming = std::exchange(coming_, page)) {
        previousIncoming->setAppearance(false, true);
        previousIncoming->view()->removeFromSuperview();
    }
    if (!page)
        return;
    if (isSwipe_ && delegate_)
        delegate_->pageViewControllerWillTransitionTo(*this, page);
    page_->beginAppearanceTransition(false, true);
    page->beginAppearanceTransition(true, true);
    scrollView_->addSubview(page->view());
    arrange();
}

void UIPageViewController::scrollViewDidEndDragging(UIScrollView &, bool willDecelerate)
{
    if (!willDecelerate)
        settle();
}

void UIPageViewController::settle()
{
    if (!coming_)
        return;
    const Page previous = page_, coming = std::exchange(coming_, nullptr);
    // With pages 340 apart and the coming one at 680, an offset of 520 is 160 away, less than 170,
    // so the turn counts as completed.
    const bool arrived = std::abs(scrollView_->contentOffset().x() - placeOf(coming)) < pageWidth() / 2;
    const Page left = arrived ? previous : coming;
    page_ = arrived ? coming : previous;
    // If the turn was abandoned, this reverses the transitions that setComing() began, before they
    // are ended.
    left->beginAppearanceTransition(false, true);
    page_->beginAppearanceTransition(true, true);
    left->view()->removeFromSuperview();
    left->endAppearanceTransition();
    page_->endAppearanceTransition();
    findNeighbours();
    if (std::exchange(isSwipe_, true) && delegate_)
        delegate_->pageViewControllerDidFinishAnimating(*this, previous, arrived);
    // Taken out before the call, so the completion can start another turn with its own.
    if (const auto completion = std::exchange(completion_, nullptr))
        completion(arrived);
}
