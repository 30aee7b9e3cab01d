/*
 * Builds the card of a search from stacked subviews and places them in fixed bands: place names
 * above the first line, two dates between the lines, and the action with its arrow below the
 * second. The constructor creates every subview through add(), directly or by way of addFill() and
 * addLabel(). layoutSubviews() then sets all the frames, and only the widths and the bottom band
 * follow the card's size.
 */
#include "UI/DateViews/RZPlaceOfInterestNewDesignView.h"

#include "Platform/Controls/UIImageView.h"
#include "Platform/Controls/UILabel.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Presentation/Arrangement/FrameLayoutView.h"

template <class View>
std::shared_ptr<View> RZPlaceOfInterestNewDesignView::add()
{
    auto view = std::make_shared<View>();
    addSubview(view);
    return view;
}

// Each initializer also adds its view to the card, and initializers run in the order of the
// declarations in the class, so that order decides what covers what.
RZPlaceOfInterestNewDesignView::RZPlaceOfInterestNewDesignView(const QRectF &frame)
    : UIView(frame), imageView_(add<UIImageView>()), darkOverLayView_(addFill(colorWithHexColor(0, 0.6f))),
      cityLabel_(addLabel(resvanaSystemSeventeen(), 1)), countryLabel_(addLabel(resvanaBody(), 0.5)),
      firstLineSeparatorView_(addFill(colorWithHexColor(0xffffff, 0.3f))),
      secondLineSeparatorView_(addFill(firstLineSeparatorView_->backgroundColor())),
      checkInDateView_(add<BigDateWideView>()), checkOutDateView_(add<BigDateWideView>()),
      actionLabel_(addLabel(UIFont(), 0.5)), indicatorImageView_(add<UIImageView>())
{
    imageView_->setContentMode(UIViewContentMode::ScaleAspectFill);
    // An image that fills the frame at its own aspect ratio can extend past it, so it is cut off
    // at the edges.
    imageView_->setClipsToBounds(true);
    indicatorImageView_->setImage(UIImage::named("recentSearchWhiteArrow").flippedForRightToLeft());
}

std::shared_ptr<UIView> RZPlaceOfInterestNewDesignView::addFill(const QColor &color)
{
    auto view = add<UIView>();
    view->setBackgroundColor(color);
    return view;
}

std::shared_ptr<UILabel> RZPlaceOfInterestNewDesignView::addLabel(const UIFont &font, double minimumScaleFactor)
{
    auto label = add<UILabel>();
    label->setFont(font);
    label->setTextColor(Qt::white);
    label->setMinimumScaleFactor(minimumScaleFactor);
    return label;
}

void RZPlaceOfInterestNewDesignView::layoutSubviews()
{
    constexpr double margin = 10, firstLine = 65, secondLine = 150;
    const double innerWidth = bounds().width() - 2 * margin, trailingEdge = margin + innerWidth;
    // Truncation keeps the offset whole: 20 points between 151 and 186 leave 15, so the offset is
    // 7 and the top is 158.
    const auto centered = [](double height, double from, double to) {
        return from + std::trunc((to - from - height) / 2);
    };
    const FrameLayout layout(*this, bounds().width(), FrameLayout::Purpose::Place);
    layout.place(*imageView_, bounds());
    layout.place(*darkOverLayView_, bounds());
    layout.place(*cityLabel_, {margin, margin, innerWidth, 20});
    layout.place(*countryLabel_, {margin, 35, innerWidth, 15});
    layout.place(*firstLineSeparatorView_, {margin, firstLine, innerWidth, 1});
    layout.place(*secondLineSeparatorView_, {margin, secondLine, innerWidth, 1});

    // The date views keep the size they were created with, 100 by 60 by default. In a card 240
    // wide they start at 10 and 130, and their top is 78.
    const QSizeF dates = checkInDateView_->bounds().size();
    const double datesTop = centered(dates.height(), firstLine + 1, secondLine);
    layout.place(*checkInDateView_, {{margin, datesTop}, dates});
    layout.place(*checkOutDateView_, {{trailingEdge - dates.width(), datesTop}, dates});

    const double actionHeight = 20, actionTop = centered(actionHeight, secondLine + 1, bounds().height());
    // The label stops one margin before the arrow, which is 8 wide: in a card 240 wide it gets 202
    // of the 220 points.
    layout.place(*actionLabel_, {margin, actionTop, innerWidth - 8 - margin, actionHeight});
    layout.place(*indicatorImageView_, {trailingEdge - 8, centered(12, secondLine + 1, bounds().height()), 8, 12});
}
