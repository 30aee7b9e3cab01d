#pragma once

#include "Platform/Scrolling/UIScrollView.h"
#include "Platform/Views/UIViewController.h"

class UIPageViewController;

class UIPageViewControllerDataSource
{
public:
    virtual ~UIPageViewControllerDataSource() = default;

    using Controller = std::shared_ptr<UIViewController>;

    // Null if there are no more pages.
    virtual Controller pageViewControllerBefore(UIPageViewController &, const Controller &) = 0;
    virtual Controller pageViewControllerAfter(UIPageViewController &, const Controller &) = 0;
};

class UIPageViewControllerDelegate
{
public:
    virtual ~UIPageViewControllerDelegate() = default;

    using Controller = std::shared_ptr<UIViewController>;

    // Both are called only if the user turns the pages.
    virtual void pageViewControllerWillTransitionTo(UIPageViewController &, const Controller & /*coming*/) {}
    virtual void pageViewControllerDidFinishAnimating(UIPageViewController &, const Controller & /*previous*/,
                                                      bool /*completed*/)
    {
    }
};

enum class UIPageViewControllerNavigationDirection { Forward, Reverse };

// Shows one page at a time; the user turns to the adjacent pages.
class UIPageViewController : public UIViewController, public UIScrollViewDelegate
{
public:
    using Page = std::shared_ptr<UIViewController>;
    using Direction = UIPageViewControllerNavigationDirection;

    explicit UIPageViewController(double interPageSpacing = 0) : spacing_(interPageSpacing) {}

    void setDataSource(Weak<UIPageViewControllerDataSource> source);
    void setDelegate(Weak<UIPageViewControllerDelegate> delegate) { delegate_ = std::move(delegate); }

    // Contains only the current page.
    std::vector<Page> viewControllers() const { return page_ ? std::vector{page_} : std::vector<Page>(); }
    virtual void setViewControllers(const std::vector<Page> &pages, Direction direction, bool animated,
                                    std::function<void(bool finished)> completion = {});

    void loadView() override;
    void scrollViewDidScroll(UIScrollView &) override;
    void scrollViewWillBeginDragging(UIScrollView &) override { isSwipe_ = true; }
    void scrollViewDidEndDragging(UIScrollView &, bool willDecelerate) override;
    void scrollViewDidEndDecelerating(UIScrollView &) override { settle(); }
    void scrollViewDidEndScrollingAnimation(UIScrollView &) override { settle(); }

private:
    double pageWidth() const { return scrollView_->bounds().width(); }
    double placeOf(const Page &page) const;
    void setPages(std::vector<Page> pages);
    void findNeighbours();
    void arrange();
    void setComing(const Page &page);
    void settle();

    Weak<UIPageViewControllerDataSource> dataSource_;
    Weak<UIPageViewControllerDelegate> delegate_;
    const double spacing_;
    std::shared_ptr<UIScrollView> scrollView_;
    std::vector<Page> pages_; // left to right; only visible pages have their views in the hierarchy
    Page page_, coming_;
    std::function<void(bool)> completion_;
    bool isSwipe_ = true; // or a turn by wheel or keys; false only during setViewControllers()
    bool isArranging_ = false;
};
