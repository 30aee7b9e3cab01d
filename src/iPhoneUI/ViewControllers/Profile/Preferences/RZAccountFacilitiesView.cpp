/*
 * Shows the profile's facilities as tags that can be switched on and off, in a box that folds to
 * its first rows. The layout supplies the wrapper and the button, while the collection view is
 * made in code and placed inside the wrapper. Which tags exist and which are marked is read from
 * the profile each time, so a tap only edits the user. Each layout pass measures the tags again
 * and sets the wrapper's height from tableCollapsed_.
 */
#include "iPhoneUI/ViewControllers/Profile/Preferences/RZAccountFacilitiesView.h"

#include "Core/DataModel/Profile/RZMatchForYouPreference.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Foundation/Fields.h"
#include "Platform/Views/Arrangement.h"
#include "Platform/Views/UIWindow.h"
#include "ServerDrivenViews/Layouts/SSVUnusedOutlet.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/ViewUtilities/ImageDrawing.h"
#include "iPhoneUI/ViewControllers/Profile/Preferences/FacilityPreferences.h"
#include "iPhoneUI/ViewControllers/Profile/Preferences/PreferenceLayout.h"
#include "iPhoneUI/ViewControllers/Profile/Preferences/RZAccountFacilitySSView.h"
#include "iPhoneUI/ViewControllers/Profile/Preferences/RZFacilitiesCollectionViewLayout.h"

// The name is the same one that the constructor hands to SSVContainerView, which pairs this class
// with the layout that makeLayout builds.
const SSVShippedLayout RZAccountFacilitiesView::shippedLayout("RZAccountFacilitiesView",
                                                              &RZAccountFacilitiesView::makeLayout);

RZAccountFacilitiesView::RZAccountFacilitiesView() : SSVContainerView("RZAccountFacilitiesView")
{
    // sizeOfTag reads collectionView_, so the layout must not ask for a size before the next
    // statement has set it.
    const auto layout =
        std::make_shared<RZFacilitiesCollectionViewLayout>([this](const IndexPath &path) { return sizeOfTag(path); });
    collectionView_ = std::make_shared<UICollectionView>(QRectF(), layout);
    collectionView_->setBackgroundColor(Qt::transparent);
    // The tags don't scroll by themselves: the height of the wrapper decides how many rows can be
    // seen.
    collectionView_->setScrollEnabled(false);
    collectionView_->registerClassForCellWithReuseIdentifier<RZAccountFacilityCollectionViewCell>("FacilityCell");
    collectionView_->setDataSource(this);
    collectionView_->setDelegate(this);
    // The action, the styles and the button font are registered before the layout is loaded,
    // because a layout refers to them by name.
    addAction("toggleCollapsed", [this] { toggleCollapsed(); });
    bindPreferenceStyles(*boundObjects());
    boundObjects()->set("moreButtonFont", resvanaTitleLight());
    loadServerSideView();

    // wrapperView_ comes from the layout, so this can't move above loadServerSideView.
    addFillingSubview(*wrapperView_, collectionView_);
    // The constraint is an optional field, so a layout may lack it. The one made here starts at 0
    // and gets its real height in updateHeights.
    if (!wrapperHeightConstraint_)
        wrapperHeightConstraint_ = wrapperView_->height() == 0;
    activate({wrapperHeightConstraint_});
    userChanged();
}

const Fields &RZAccountFacilitiesView::fields() const
{
    // Built once and shared by all instances, which works because the entries are pointers to
    // members and not to values. The two unused outlets are names that have no member behind them.
    static const Fields table = SSVContainerView::fields().with({
        field("wrapperView", &RZAccountFacilitiesView::wrapperView_).required(),
        field("moreLessButton", &RZAccountFacilitiesView::moreLessButton_).required(),
        field("wrapperHeightConstraint", &RZAccountFacilitiesView::wrapperHeightConstraint_),
        unusedOutlet("collectionView"),
        unusedOutlet("collectionHeightConstraint"),
    });
    return table;
}

std::shared_ptr<UIView> RZAccountFacilitiesView::makeLayout()
{
    // Sets the two required fields directly, as this layout is built in code.
    wrapperView_ = std::make_shared<UIView>();
    moreLessButton_ = std::make_shared<UIButton>(UIButtonType::System);
    moreLessButton_->setTintColor(resvanaBrightBlueColor());
    moreLessButton_->onTap([this] { toggleCollapsed(); });
    declareBinding(*moreLessButton_, "fontKeypath", "moreButtonFont");
    return makePreferenceLayout({wrapperView_, moreLessButton_});
}

void RZAccountFacilitiesView::updateMoreLessTitle()
{
    // The title says what the next tap does, not what the state is now.
    moreLessButton_->setTitle(tableCollapsed_ ? translatedStringForTag("ios_misc_view_more")
                                              : translatedStringForTag("ios_misc_view_less"));
}

void RZAccountFacilitiesView::userChanged()
{
    updateMoreLessTitle();
    boundObjects()->set("title", translatedStringForTag("ios_nice_to_have_amenities"));
    boundObjects()->set("detail", translatedStringForTag("ios_profile_facilities_detail"));
    rebindProperties();
    // Other facilities can mean other rows, so the tags are reloaded and a layout pass is
    // requested, in which updateHeights measures them again.
    collectionView_->reloadData();
    setNeedsLayout();
}

// Tags

int RZAccountFacilitiesView::collectionViewNumberOfItemsInSection(UICollectionView &, int)
{
    return int(profile().preferrableFacilities.size());
}

QSizeF RZAccountFacilitiesView::sizeOfTag(const IndexPath &path) const
{
    constexpr double verticalPadding = 24;
    // The font has to match that of the name label in RZAccountFacilitySSView::makeLayout, or the
    // tag is measured for text of another width.
    const AttributedString name(RZMatchForYouPreference::facilityName(facilityAt(path)), {.font = resvanaSubtitle()});
    return facilityTagSize(name, verticalPadding, *collectionView_);
}

std::shared_ptr<UICollectionViewCell>
RZAccountFacilitiesView::collectionViewCellForItemAtIndexPath(UICollectionView &tags, const IndexPath &path)
{
    constexpr int cornerRadius = 6;
    const auto cell =
        tags.dequeueReusableCellWithReuseIdentifier<RZAccountFacilityCollectionViewCell>("FacilityCell", path);
    const qint64 facility = facilityAt(path);
    const bool isPreferred = profile().facilityIsPreferred(facility);
    const QString name = RZMatchForYouPreference::facilityName(facility);
    // Cells are reused, so the name, both colours and the traits are set for either state;
    // otherwise a tag could keep the look of the facility it showed before.
    cell->facilityView->setName(name);
    cell->facilityView->setTextColor(isPreferred ? QColor(Qt::white) : resvanaNavyBlueColor());
    cell->facilityView->setBackgroundImage(resizableImageFromColor(
        isPreferred ? resvanaBrightBlueColor() : resvanaNavyBlueColor05(), Qt::transparent, cornerRadius));
    // The setters above only fill the bound objects; this brings the values to the views.
    cell->facilityView->rebindProperties();
    cell->setAccessibilityLabel(name);
    cell->setAccessibilityTraits(TraitButton | (isPreferred ? TraitSelected : TraitNone));
    return cell;
}

void RZAccountFacilitiesView::collectionViewDidSelectItemAtIndexPath(UICollectionView &tags, const IndexPath &path)
{
    // Whether a tag looks chosen depends on the profile, so the collection view's own selection is
    // dropped at once.
    tags.deselectItemAtIndexPath(path, false);
    toggleFacility(*user(), facilityAt(path));
}

// Folding

double RZAccountFacilitiesView::collapsedHeight() const
{
    // Finds the bottom of the last row that starts above 144. If rows 40 high start at 0, 48, 96
    // and 144, the fourth is left out and the result is 136 + 2 = 138. The loop stops at the first
    // tag that is too low, so it relies on tops that don't decrease from item to item. Without
    // tags the result is 2.
    constexpr double firstHiddenTop = 144, margin = 2;
    double bottom = 0;
    for (int item = 0; item < collectionView_->numberOfItemsInSection(0); ++item) {
        const QRectF tag = collectionView_->layoutAttributesForItemAtIndexPath({0, item})->frame();
        if (tag.top() >= firstHiddenTop)
            break;
        bottom = std::max(bottom, tag.bottom());
    }
    return bottom + margin;
}

void RZAccountFacilitiesView::layoutSubviews()
{
    SSVContainerView::layoutSubviews();
    updateHeights();
}

void RZAccountFacilitiesView::updateHeights()
{
    // The wrapper goes first, so that the collection view has its width before the tags are
    // arranged into rows and measured.
    wrapperView_->layoutIfNeeded();
    collectionView_->layoutIfNeeded();
    const double whole = collectionView_->collectionViewLayout()->collectionViewContentSize().height();
    const double folded = collapsedHeight();
    wrapperHeightConstraint_->setConstant(tableCollapsed_ ? folded : whole);
    // The button disappears when folding would hide nothing. With 138 folded and 184 whole it
    // stays; with 138 and 136 it goes.
    moreLessButton_->setHidden(folded >= whole);
}

void RZAccountFacilitiesView::toggleCollapsed()
{
    // Flipped first, because the event name, the title and updateHeights all read the new state.
    tableCollapsed_ = !tableCollapsed_;
    GoogleAnalyticsHelper::trackEvent(tableCollapsed_ ? "Collapsed Facilities View" : "Expanded Facilities View",
                                      "Profile Screen");
    updateMoreLessTitle();
    UIView::animate(0.5, [this] {
        updateHeights();
        // Laying out the whole window inside the animation lets the views around this one move
        // along with the new height. A view outside a window skips this.
        if (window())
            window()->layoutIfNeeded();
    });
}
