/*
 * Builds the text column of a viewed hotel's card as a stack of lines bound to key paths of
 * "model". The constructor loads the layout, for which makeLayout is the shipped version; it adds
 * the lines from top to bottom through addLine. Which lines show is decided by flags on the model,
 * not by code here.
 */
#include "iPhoneUI/ViewControllers/Recents/Viewed/Views/RZRecentlyViewCardContentView.h"

#include "Platform/Views/Arrangement.h"
#include "ServerDrivenViews/Views/SSVCollapse.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/ServerDrivenViews/BoundLabel.h"

// Carries the same name that the constructor passes to the base class.
const SSVShippedLayout RZRecentlyViewCardContentView::shippedLayout("RZRecentlyViewCardContentView",
                                                                    &RZRecentlyViewCardContentView::makeLayout);

static std::shared_ptr<UIView> recentlyViewedPriceLine()
{
    const auto nights = boundLabel("model.numberOfNightsLabelText", resvanaBodySmallerLight(), resvanaGrayColor01());
    const auto price = boundLabel("model.priceLabelText", resvanaTitleBold(), resvanaGreenColor());
    // The green given above is only the starting color; the model can replace it through this
    // binding.
    declareBinding(*price, "textColorKeypath", "model.priceTextColor");
    price->setNumberOfLines(1);
    // The price keeps its full width on its single line, so a shortage of space falls on the
    // nights text.
    keepNaturalWidth(*price);
    return rowOf({nights, price}, 6, UIStackViewAlignment::LastBaseline);
}

RZRecentlyViewCardContentView::RZRecentlyViewCardContentView()
    : SSVFloatingLayoutContainerView("RZRecentlyViewCardContentView")
{
    loadServerSideView();
}

std::shared_ptr<UIView> RZRecentlyViewCardContentView::makeLayout()
{
    const UIFont small = resvanaBodySmallerLight();
    const auto classLine = styledLabel(resvanaBody(), resvanaNavyBlueColor());
    declareBinding(*classLine, "attributedTextKeypath", "model.classOrPropertyName");

    addLine(boundLabel("model.hotelName", resvanaHeader2(), resvanaNavyBlueColor()));
    addLine(classLine, "model.classOrPropertyNameVisible");
    addLine(boundLabel("model.reviewScoreText", resvanaBodyMedium(), resvanaNavyBlueColor02()),
            "model.isReviewScoreVisible");
    addLine(boundLabel("model.lastBookedMessageText", small, resvanaGrayColor()), "model.isLastBookedMessageVisible");
    addLine(boundLabel("model.urgencyMessageText", small, resvanaRedColor()), "model.isUrgencyMessageVisible");
    addLine(boundLabel("model.soldOutText", resvanaBodyMedium(), resvanaRedColor()), "model.isHotelSoldout");
    addLine(recentlyViewedPriceLine(), "model.isPriceLabelVisible");
    // The root is empty because the lines are handed over in contentSubviews_, not as its
    // children.
    return std::make_shared<UIView>();
}

void RZRecentlyViewCardContentView::addLine(const std::shared_ptr<UIView> &content, const QString &visibleKeyPath)
{
    const auto line = std::make_shared<SSVFloatingLayoutSubview>();
    addFillingSubview(*line, content);
    // A line with a flag gets a top margin of 3 and collapses while the flag is NO. For example,
    // "model.isHotelSoldout" becomes the predicate "model.isHotelSoldout == NO". A line without a
    // flag, such as the hotel name, gets neither.
    if (!visibleKeyPath.isEmpty()) {
        line->topMargin = 3;
        setPredicateCollapsesSubviews(*line, true);
        setPredicateCollapsesSurroundingConstraints(*line, false);
        declareBinding(*line, "collapsedPredicate", visibleKeyPath + " == NO");
    }
    contentSubviews_.push_back(line);
}
