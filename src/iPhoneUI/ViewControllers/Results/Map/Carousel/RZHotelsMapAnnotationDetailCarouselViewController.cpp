/*
 * Keeps one annotation selected and creates card pages on demand, so a page is recognised by its
 * annotation, not by its object. A selection made in code and a swipe both end by fitting the
 * height to the visible card, but the swipe also takes the selection from that card and tells the
 * delegate. The height grows before a transition and is trimmed after it, so that neither card is
 * cut off while both are on screen.
 */
#include "iPhoneUI/ViewControllers/Results/Map/Carousel/RZHotelsMapAnnotationDetailCarouselViewController.h"

#include "iPhoneUI/ViewControllers/Results/Map/Carousel/RZHotelsMapAnnotationDetailViewController.h"

using Carousel = RZHotelsMapAnnotationDetailCarouselViewController;

// The cast relies on pageFor being the one place in this class that creates pages.
static RZHotelsMapAnnotationDetailViewController &cardIn(const UIPageViewController::Page &page)
{
    return static_cast<RZHotelsMapAnnotationDetailViewController &>(*page);
}

Carousel::RZHotelsMapAnnotationDetailCarouselViewController(MapAnnotations annotations, MapAnnotation selected,
                                                            Weak<Delegate> delegate)
    : UIPageViewController(20), annotations_(std::move(annotations)), selectedAnnotation_(std::move(selected)),
      carouselDelegate_(std::move(delegate))
{
    // Positions are found by the first equal entry, so duplicates break the paging: with A, B, A,
    // C, a step forward from the second A would find the first one and lead to B again.
    Q_ASSERT(std::ranges::count(annotations_, selectedAnnotation_) == 1);
}

void Carousel::viewDidLoad()
{
    view()->setBackgroundColor(Qt::transparent);
    setDelegate(this);
    setDataSource(this);
    showSelectedPage(Direction::Forward, false);
}

void Carousel::selectAnnotation(const MapAnnotation &annotation, bool animated)
{
    const auto from = std::ranges::find(annotations_, selectedAnnotation_);
    const auto to = std::ranges::find(annotations_, annotation);
    // If setAnnotations has dropped the selected annotation, from is the end and a listed target
    // counts as lying before it. The direction follows the list without wrapping, so going from
    // the last card to the first slides in reverse.
    if (to == from || to == annotations_.end())
        return;
    selectedAnnotation_ = annotation;
    showSelectedPage(to < from ? Direction::Reverse : Direction::Forward, animated);
}

void Carousel::showSelectedPage(Direction direction, bool animated)
{
    const Page page = pageFor(selectedAnnotation_);
    makeRoomFor(page);
    setViewControllers({page}, direction, animated, guarded(this, [this](bool) { fitCurrentPage(); }));
}

Carousel::Page Carousel::pageFor(const MapAnnotation &annotation)
{
    return std::make_shared<RZHotelsMapAnnotationDetailViewController>(annotation, this);
}

Carousel::Page Carousel::neighbourOf(const Page &page, int step)
{
    const auto count = std::ssize(annotations_);
    const auto index = std::ranges::find(annotations_, cardIn(page).annotation()) - annotations_.begin();
    // The index equals the count when setAnnotations has removed this page's annotation. A single
    // card has no neighbour, because wrapping would lead back to itself.
    if (index == count || count == 1)
        return nullptr;
    // Adding the count keeps the sum from going negative: with 5 cards, a step of -1 from index 0
    // gives (0 - 1 + 5) % 5 = 4, and a step of 1 from index 4 gives 0.
    return pageFor(annotations_[size_t((index + step + count) % count)]);
}

void Carousel::makeRoomFor(const Page &page)
{
    setPreferredContentSize({0, std::max(preferredContentSize().height(), cardIn(page).desiredHeight())});
}

void Carousel::fitCurrentPage()
{
    setPreferredContentSize({0, cardIn(viewControllers().front()).desiredHeight()});
}

// An abandoned swipe comes through here too. The visible page is read instead of the arguments,
// which gives the card on screen in both cases, and the selection is stored before the delegate is
// told so that selectedAnnotation() already agrees.
void Carousel::pageViewControllerDidFinishAnimating(UIPageViewController &, const Page &, bool)
{
    fitCurrentPage();
    selectedAnnotation_ = cardIn(viewControllers().front()).annotation();
    if (carouselDelegate_)
        carouselDelegate_->carouselDidScrollToAnnotation(selectedAnnotation_);
}

void Carousel::calloutViewWasTapped(RZSRHotelCalloutView &view)
{
    if (carouselDelegate_)
        carouselDelegate_->carouselDidSelectHotel(view.hotel());
}

void Carousel::calloutViewWasDismissed(RZSRHotelCalloutView &)
{
    if (carouselDelegate_)
        carouselDelegate_->carouselShouldDismiss();
}
