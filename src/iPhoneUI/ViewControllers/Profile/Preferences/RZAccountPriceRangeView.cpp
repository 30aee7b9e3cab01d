/*
 * Shows the price buckets side by side and marks the one whose number equals the profile's minimum
 * star rating. userChanged reads the profile and sets texts, colours and bound values. Taps go
 * another way: they only record the bucket in priceRange_, and neither the profile nor the marking
 * changes. The lists tagViews_ and textLabels_ run parallel, with bucket 1 at index 0. Thin lines
 * at the top and bottom are drawn in a separate layer.
 */
#include "iPhoneUI/ViewControllers/Profile/Preferences/RZAccountPriceRangeView.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Controls/UIImageView.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Layers/CAShapeLayer.h"
#include "Platform/Views/Gestures/UITapGestureRecognizer.h"
#include "Platform/Views/UIScreen.h"
#include "ServerDrivenViews/Layouts/SSVUnusedOutlet.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/ViewUtilities/ImageDrawing.h"
#include "iPhoneUI/ViewControllers/Profile/Preferences/PreferenceLayout.h"

// The entry at index i describes i + 1 stars. userChanged indexes this list by bucket, so it needs
// at least as many entries as priceBucketNames.
static constexpr std::array starsOfPriceBuckets{
    "ios_profile_star_rating_description_selected_1star"_tag, "ios_profile_star_rating_description_selected_2star"_tag,
    "ios_profile_star_rating_description_selected_3star"_tag, "ios_profile_star_rating_description_selected_4star"_tag,
    "ios_profile_star_rating_description_selected_5star"_tag,
};

const SSVShippedLayout RZAccountPriceRangeView::shippedLayout("RZAccountPriceRangeView",
                                                              &RZAccountPriceRangeView::makeLayout);

RZAccountPriceRangeView::RZAccountPriceRangeView()
    : SSVContainerView("RZAccountPriceRangeView"), borderLayer_(std::make_shared<CAShapeLayer>())
{
    int bucket = 0;
    // The counter goes up once for each lambda created, and each lambda keeps its own copy:
    // toggleBudget records 1 and togglePremium records 5. The order of the names therefore
    // matters.
    for (const char *action : {"toggleBudget", "toggleEconomy", "toggleMidRange", "toggleDeluxe", "togglePremium"})
        addAction(action, [this, bucket = ++bucket] { priceRange_ = bucket; });
    bindPreferenceStyles(*boundObjects());
    loadServerSideView();
    borderLayer_->setFillColor(Qt::transparent);
    borderLayer_->setStrokeColor(resvanaGrayColor03());
    // One pixel of the screen: at a scale of 3 the line is a third of a point wide.
    borderLayer_->setLineWidth(1 / UIScreen::main().scale());
    layer()->addSublayer(borderLayer_);
    // Comes after the layout is loaded, as it writes to the labels and images that the layout
    // supplies.
    userChanged();
}

const Fields &RZAccountPriceRangeView::fields() const
{
    // Neither list is marked as required, so userChanged has to cope with short or empty ones. The
    // unused outlets are names without a member behind them.
    static const Fields table = SSVContainerView::fields().with({
        field("tagViews", &RZAccountPriceRangeView::tagViews_),
        field("textLabels", &RZAccountPriceRangeView::textLabels_),
        unusedOutlet("budgetTagImageView"),
        unusedOutlet("economyTagImageView"),
        unusedOutlet("midRangeTagImageView"),
        unusedOutlet("deluxeTagImageView"),
        unusedOutlet("premiumTagImageView"),
        unusedOutlet("budgetLabel"),
        unusedOutlet("economyLabel"),
        unusedOutlet("midRangeLabel"),
        unusedOutlet("deluxeLabel"),
        unusedOutlet("premiumLabel"),
    });
    return table;
}

std::shared_ptr<UIView> RZAccountPriceRangeView::makeLayout()
{
    std::vector<std::shared_ptr<UIView>> buckets;
    // makeBucket appends to tagViews_ and textLabels_, so the calls must go in ascending order for
    // index and bucket to agree.
    for (int bucket = 1; bucket <= int(priceBucketNames.size()); ++bucket)
        buckets.push_back(makeBucket(bucket));
    const auto row = rowOf(std::move(buckets), 4);
    row->setDistribution(UIStackViewDistribution::FillEqually);
    return makePreferenceLayout({row});
}

std::shared_ptr<UIView> RZAccountPriceRangeView::makeBucket(int bucket)
{
    const auto tag = std::make_shared<UIImageView>();
    const auto label = styledLabel(resvanaBodySmall(), resvanaNavyBlueColor(), 0);
    label->setTextAlignment(TextAlignment::Center);
    const auto view = std::make_shared<UIView>();
    // The image is added first so that it lies behind the label.
    addFillingSubview(*view, tag);
    addFillingSubview(*view, label, {8, 4, 8, 4});
    // A minimum, so a bucket can grow when its text needs more room.
    activate({view->height() >= 52});
    view->addGestureRecognizer(
        std::make_shared<UITapGestureRecognizer>(guarded(this, [this, bucket] { priceRange_ = bucket; })));
    tagViews_.push_back(tag);
    textLabels_.push_back(label);
    return view;
}

void RZAccountPriceRangeView::userChanged()
{
    const int selected = profile().minimumStarRating;
    // Guards the index selected - 1 further down: a rating of 0, or one above the number of
    // buckets, gets the general description.
    const bool isKnown = selected >= 1 && selected <= int(priceBucketNames.size());
    // Stops at the shortest list, so a layout with three labels fills only the first three.
    for (size_t i = 0; i < std::min({tagViews_.size(), textLabels_.size(), priceBucketNames.size()}); ++i) {
        textLabels_[i]->setText(translatedStringForTag(starsOfPriceBuckets[i]));
        if (!isKnown)
            continue;
        // With 3 stars, the bucket at index 2 is marked.
        const bool isSelected = int(i) + 1 == selected;
        tagViews_[i]->setImage(resizableImageFromColor(isSelected ? resvanaBrightBlueColor() : resvanaNavyBlueColor05(),
                                                       Qt::transparent, 6));
        textLabels_[i]->setTextColor(isSelected ? QColor(Qt::white) : resvanaNavyBlueColor());
    }
    boundObjects()->set("title", translatedStringForTag("ios_profile_estimated_budget"));
    boundObjects()->set("detail",
                        isKnown ? translatedStringForTag(priceBucketNames[size_t(selected - 1)])
                                : translatedStringForTag("ios_profile_price_range_description"));
    rebindProperties();
}

void RZAccountPriceRangeView::layoutSubviews()
{
    constexpr double half = 0.5;
    QPainterPath lines;
    // Half a point inside each edge: at a height of 80 the lines run at 0.5 and 79.5.
    for (const double y : {half, bounds().height() - half}) {
        lines.moveTo(0, y);
        lines.lineTo(bounds().width(), y);
    }
    // The layer is given the new size by hand, and the path is in its coordinates, so both are
    // renewed in each layout pass.
    borderLayer_->setFrame(bounds());
    borderLayer_->setPath(lines);
}
