#include "UI/DateViews/RZPlaceOfInterestNewDesignView.h"

#include "Platform/Controls/UIImageView.h"
#include "Platform/Controls/UILabel.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/ViewUtilities/FrameArithmetic.h"

template <class View>
std::shared_ptr<View> RZPlaceOfInterestNewDesignView::add()
{
    auto view = std::make_shared<View>();
    addSubview(view);
    return view;
}

RZPlaceOfInterestNewDesignView::RZPlaceOfInterestNewDesignView(const QRectF &frame)
    : UIView(frame), imageView_(add<UIImageView>()), darkOverLayView_(addFill(colorWithHexColor(0, 0.6f))),
      cityLabel_(addLabel(resvanaSystemSeventeen(), 1)), countryLabel_(addLabel(resvanaBody(), 0.5)),
      firstLineSeparatorView_(addFill(colorWithHexColor(0xffffff, 0.3f))),
      secondLineSeparatorView_(addFill(firstLineSeparatorView_->backgroundColor())),
      checkInDateView_(add<BigDateWideView>()), checkOutDateView_(add<BigDateWideView>()),
      actionLabel_(addLabel(UIFont(), 0.5)), indicatorImageView_(add<UIImageView>())
{
    imageView_->setContentMode(UIViewContentMode::ScaleAspectFill);
    imageView_->setClipsToBounds(true);
    indicatorImageView_->setImage(UIImage::named("recentSearchWhiteArrow"));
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
    label->setTextAlignment(TextAlignment::Left);
    label->setMinimumScaleFactor(minimumScaleFactor);
    return label;
}

void RZPlaceOfInterestNewDesignView::layoutSubviews()
{
    constexpr double margin = 10, firstLine = 65, secondLine = 150;
    const double innerWidth = bounds().width() - 2 * margin, rightEdge = margin + innerWidth;
    const auto centered = [](double height, double from, double to) {
        return from + std::trunc((to - from - height) / 2);
    };
    imageView_->setFrame(bounds());
    darkOverLayView_->setFrame(bounds());
    cityLabel_->setFrame({margin, margin, innerWidth, 20});
    countryLabel_->setFrame({margin, 35, innerWidth, 15});
    firstLineSeparatorView_->setFrame({margin, firstLine, innerWidth, 1});
    secondLineSeparatorView_->setFrame({margin, secondLine, innerWidth, 1});

    const double datesTop = centered(::height(*checkInDateView_), firstLine + 1, secondLine);
    setOrigin(*checkInDateView_, {margin, datesTop});
    setOrigin(*checkOutDateView_, {rightEdge - ::width(*checkOutDateView_), datesTop});

    indicatorImageView_->setFrame({rightEdge - 8, centered(12, secondLine + 1, bounds().height()), 8, 12});
    actionLabel_->setFrame({margin, centered(20, secondLine + 1, bounds().height()), innerWidth - 8 - margin, 20});
}
