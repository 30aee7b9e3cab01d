/*
 * Shows the facilities a user can prefer as rounded tags and toggles one when it is tapped. Names
 * and states are read from the profile whenever the collection asks, so the view keeps no copy,
 * and a change of user simply reloads the tags. The collection doesn't scroll; instead
 * layoutSubviews() makes it as tall as its content. A tap goes through toggleFacility() and ends
 * with a short animation.
 */
#include "iPhoneUI/ViewControllers/Profile/Preferences/RKCAmenitiesView.h"

#include "Core/DataModel/References/HotelFacility.h"
#include "Platform/Layers/Animation/CAAnimation.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "iPhoneUI/ViewControllers/Profile/Preferences/FacilityPreferences.h"
#include "iPhoneUI/ViewControllers/Profile/Preferences/PreferenceTitle.h"
#include "iPhoneUI/ViewControllers/Profile/Preferences/RZFacilitiesCollectionViewLayout.h"

// Shared by the cells and sizeOfTag(), so that a tag is measured in the font it is drawn in.
static UIFont amenityFont()
{
    return UIFont::systemFont(15, UIFontWeight::Light);
}

class RKCAmenitiesView::Cell : public UICollectionViewCell
{
public:
    Cell()
    {
        label_->setTextAlignment(TextAlignment::Center);
        contentView()->layer()->setBorderWidth(1);
        addFillingSubview(*contentView(), label_);
    }

    // Cells are reused, so each call sets every property that depends on the state; one left out
    // would keep the look of the facility shown before.
    void show(const QString &name, bool isPreferred)
    {
        const QColor color = isPreferred ? QColor(Qt::white) : resvanaGrayColor();
        AttributedString text(name, {.font = amenityFont(), .color = color});
        // The tick and the plus differ in size as well as in shape, 13 against 11.
        text.append({isPreferred ? " ricon-check-alt" : " ricon-plus-alt",
                     {.font = resvanaFontWithSize(isPreferred ? 13 : 11), .color = color, .baselineOffset = 0}});
        label_->setAttributedText(text);
        contentView()->setBackgroundColor(isPreferred ? resvanaBrightBlueColor02() : QColor(Qt::transparent));
        contentView()->layer()->setBorderColor(isPreferred ? resvanaBrightBlueColor02() : resvanaGrayColor03());
        // Uses the bare name, since the label's own text ends with the name of an icon. The
        // selected state is conveyed by the trait.
        setAccessibilityLabel(name);
        setAccessibilityTraits(TraitButton | (isPreferred ? TraitSelected : TraitNone));
    }

    void layoutSubviews() override
    {
        UICollectionViewCell::layoutSubviews();
        // Half the height makes the ends semicircles: a tag 32 high gets a radius of 16.
        contentView()->layer()->setCornerRadius(bounds().height() / 2);
    }

private:
    const std::shared_ptr<UILabel> label_ = std::make_shared<UILabel>();
};

RKCAmenitiesView::RKCAmenitiesView() : labelTitle_(makePreferenceTitle())
{
    // The layout measures tags through this view, so the callback must not be used after the view
    // is gone.
    const auto layout =
        std::make_shared<RZFacilitiesCollectionViewLayout>([this](const IndexPath &path) { return sizeOfTag(path); });
    collectionTags_ = std::make_shared<UICollectionView>(QRectF(), layout);
    collectionTags_->setBackgroundColor(Qt::transparent);
    // Scrolling isn't needed, because the height constraint follows the content.
    collectionTags_->setScrollEnabled(false);
    // Lets a tag at the edge grow past the collection's bounds during the animation.
    collectionTags_->setClipsToBounds(false);
    collectionTags_->registerClassForCellWithReuseIdentifier<Cell>("facilityCell");
    collectionTags_->setDataSource(this);
    collectionTags_->setDelegate(this);
    // Starts at zero and is kept, so that layoutSubviews() can change its constant.
    constraintCollectionTagsHeight_ = collectionTags_->height() == 0;
    activate({constraintCollectionTagsHeight_});
    addFillingSubview(*this, columnOf({labelTitle_, collectionTags_}, 16), preferenceMargins);
    userChanged();
}

void RKCAmenitiesView::userChanged()
{
    showTranslation(*labelTitle_, "ios_nice_to_have_amenities");
    collectionTags_->reloadData();
    setNeedsLayout();
}

// Works from the outside in. The column is laid out first to give the collection its width, then
// the collection arranges its tags for that width, and only then is the content height known and
// copied to the constraint.
void RKCAmenitiesView::layoutSubviews()
{
    collectionTags_->superview()->layoutIfNeeded();
    collectionTags_->layoutIfNeeded();
    constraintCollectionTagsHeight_->setConstant(
        collectionTags_->collectionViewLayout()->collectionViewContentSize().height());
}

// Tags

int RKCAmenitiesView::collectionViewNumberOfItemsInSection(UICollectionView &, int)
{
    return int(profile().preferrableFacilities.size());
}

// Empty when the cache doesn't know the facility; the tag itself still exists, as the count comes
// from the profile.
QString RKCAmenitiesView::nameAt(const IndexPath &path) const
{
    const auto facility = HotelFacilitiesCache::instance().forID(facilityAt(path));
    return facility ? facility->string() : QString();
}

QSizeF RKCAmenitiesView::sizeOfTag(const IndexPath &path) const
{
    // Measured from the name alone; the icon isn't part of this text.
    constexpr double verticalPadding = 14;
    return facilityTagSize({nameAt(path), {.font = amenityFont()}}, verticalPadding, *collectionTags_);
}

std::shared_ptr<UICollectionViewCell> RKCAmenitiesView::collectionViewCellForItemAtIndexPath(UICollectionView &tags,
                                                                                             const IndexPath &path)
{
    // The identifier must be the one registered in the constructor.
    const auto cell = tags.dequeueReusableCellWithReuseIdentifier<Cell>("facilityCell", path);
    cell->show(nameAt(path), profile().facilityIsPreferred(facilityAt(path)));
    return cell;
}

// Needs a user, since user() is dereferenced. Selection is undone at once because the preferred
// state comes from the profile, not from the collection.
void RKCAmenitiesView::collectionViewDidSelectItemAtIndexPath(UICollectionView &tags, const IndexPath &path)
{
    tags.deselectItemAtIndexPath(path, false);
    toggleFacility(*user(), facilityAt(path));
    // Lets pending layout finish, so that the animation goes to the cell that is now in place.
    tags.layoutIfNeeded();
    // There may be no cell for the path, in which case the preference has changed and just the
    // animation is dropped.
    if (const auto cell = tags.cellForItemAtIndexPath(path)) {
        // Grows the tag by 5 percent in 0.05 seconds and back in as long. The layer's own
        // transform isn't changed, so nothing has to be reset.
        CABasicAnimation pop("transform", QTransform(), QTransform::fromScale(1.05, 1.05));
        pop.duration = 0.05;
        pop.autoreverses = true;
        pop.timingFunction = CAMediaTimingFunction::linear();
        cell->layer()->addAnimation(pop, "pop");
    }
}
