/*
 * Shows two horizontal scroll views inside a vertical page: a list of city cards, and full-width
 * pages with dots. Both place their content from left to right and leave right-to-left layouts to
 * followReadingDirection. In Pages, control runs both ways: the dots scroll the content when used,
 * and scrolling sets the dots through the delegate call. Page frames depend on the width of the
 * view, so they are set during layout and not in the constructor.
 */
#include "iPhoneUI/ViewControllers/DeveloperTools/Pages/Pages.h"

#include "Platform/Controls/UILabel.h"
#include "Platform/Controls/UIPageControl.h"
#include "Platform/Scrolling/UIScrollView.h"
#include "UI/Catalogue/CatalogueSheet.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

// Starts at the right in right-to-left layouts. The content is mirrored twice, so it appears unmirrored.
static void followReadingDirection(UIScrollView &scroll)
{
    if (!scroll.isRightToLeft())
        return;
    const QTransform mirrored = QTransform::fromScale(-1, 1);
    scroll.setTransform(mirrored);
    // Reaches only the subviews present now, so call this after the last one is added. A view
    // added later would appear mirrored.
    for (const auto &view : scroll.subviews())
        view->setTransform(mirrored);
}

namespace {

// One full-width page per colour, with a page control below.
class Pages : public UIView, public UIScrollViewDelegate
{
public:
    explicit Pages(const std::vector<QColor> &colors)
    {
        scroll_->setPagingEnabled(true);
        scroll_->setShowsHorizontalScrollIndicator(false);
        scroll_->setDelegate(this);
        scroll_->layer()->setCornerRadius(12);
        addSubview(scroll_);
        for (const QColor &color : colors) {
            auto page = std::make_shared<UIView>();
            page->setBackgroundColor(color);
            scroll_->addSubview(page);
            pages_.push_back(std::move(page));
        }
        followReadingDirection(*scroll_);
        dots_->setNumberOfPages(int(colors.size()));
        // Turns a page number into an offset: at a width of 300, page 2 scrolls to x = 600. The
        // width is read when the dots are used, so it is the current one.
        dots_->on(ValueChanged,
                  [this] { scroll_->setContentOffset({dots_->currentPage() * bounds().width(), 0}, true); });
        addSubview(dots_);
    }

    void layoutSubviews() override
    {
        const QSizeF size = bounds().size();
        // Read before the frame and the content size change, since these can move the offset and,
        // through scrollViewDidScroll, the dots.
        const int shown = dots_->currentPage();
        scroll_->setFrame(bounds());
        for (size_t page = 0; page < pages_.size(); ++page)
            pages_[page]->setFrame({QPointF(double(page) * size.width(), 0), size});
        scroll_->setContentSize({double(pages_.size()) * size.width(), size.height()});
        // Brings the shown page back into place after a change of width, for example on rotation.
        // While a finger is down or the content is still coasting, the offset is left to the user,
        // and a layout at an unchanged width does not touch it.
        if (!scroll_->isTracking() && !scroll_->isDecelerating() && size.width() != width_)
            scroll_->setContentOffset({shown * size.width(), 0});
        width_ = size.width();
        dots_->setFrame({0, size.height() - 30, size.width(), 30});
    }

    void scrollViewDidScroll(UIScrollView &scroll) override
    {
        // The width is 0 until the first layout, and the check avoids dividing by it. Rounding
        // changes the dot halfway: at a width of 300, an offset of 140 gives page 0 and 160 gives
        // page 1.
        if (width_ > 0)
            dots_->setCurrentPage(qRound(scroll.contentOffset().x() / width_));
    }

private:
    std::shared_ptr<UIScrollView> scroll_ = std::make_shared<UIScrollView>();
    std::shared_ptr<UIPageControl> dots_ = std::make_shared<UIPageControl>();
    // The pages alone, in order, so that layout need not pick them out from other subviews of the
    // scroll view.
    std::vector<std::shared_ptr<UIView>> pages_;
    double width_ = 0;
};

} // namespace

static void addHorizontalList(CatalogueSheet &sheet)
{
    constexpr double width = 120, height = 84, gap = 10;
    const auto list = std::make_shared<UIScrollView>();
    list->setShowsHorizontalScrollIndicator(false);
    const QStringList cities = {"Amsterdam", "Kyoto", "Lisbon", "Marrakesh", "Montréal", "Reykjavík", "Valparaíso"};
    for (int place = 0; place < cities.size(); ++place) {
        const auto card = CatalogueSheet::label(cities[place], resvanaSubtitle(), Qt::white);
        // A step is 120 + 10 = 130, so the third card, place 2, starts at 260.
        card->setFrame({place * (width + gap), 0, width, height});
        card->setTextAlignment(TextAlignment::Center);
        // The hue moves by 9 per card, from 205 to 259 for the seven cities. Hues have to stay
        // below 360, which holds for up to 18 cards.
        card->setBackgroundColor(QColor::fromHsl(205 + 9 * place, 150, 105));
        card->layer()->setCornerRadius(10);
        list->addSubview(card);
    }
    followReadingDirection(*list);
    // There is no gap after the last card, hence the subtraction: 7 * 130 - 10 = 900.
    list->setContentSize({cities.size() * (width + gap) - gap, height});

    sheet.card("A horizontal list in a page");
    sheet.note("Vertical drags scroll the page.");
    sheet.add(list, height);
}

void showScrolling(CatalogueSheet &sheet)
{
    addHorizontalList(sheet);
    sheet.card("Pages");
    const std::vector<QColor> colors = {resvanaNavyBlueColor(), resvanaBrightBlueColor(), resvanaYellowColor()};
    sheet.add(std::make_shared<Pages>(colors), 160);
}
