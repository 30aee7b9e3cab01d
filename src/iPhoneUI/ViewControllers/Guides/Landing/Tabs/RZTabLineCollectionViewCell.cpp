/*
 * Draws one tab title and measures the room it needs. Selection swaps the light font for the
 * medium one and shows a bar along the bottom edge through the selected background view.
 */
#include "iPhoneUI/ViewControllers/Guides/Landing/Tabs/RZTabLineCollectionViewCell.h"

#include "Platform/Text/AttributedString.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/DesignSystem/Text/TextMeasurement.h"

static UIFont titleFont(bool isSelected)
{
    return isSelected ? resvanaSubtitleMedium() : resvanaSubtitleLight();
}

double RZTabLineCollectionViewCell::widthForTitle(const QString &title)
{
    const auto widthIn = [&](const UIFont &font) {
        // A width of 10000 is ample for a title, so it is measured on one line.
        return sizeConstrainedToSize(AttributedString(title, {.font = font}), {10000, height}).width();
    };
    // Uses the wider of the two fonts: if a title takes 84 points in medium and 80 in light, the
    // tab gets 84 and its neighbours don't move on selection.
    return std::max(widthIn(titleFont(true)), widthIn(titleFont(false)));
}

RZTabLineCollectionViewCell::RZTabLineCollectionViewCell()
    : textLabel_(styledLabel(titleFont(false), resvanaGrayColor01()))
{
    textLabel_->setTextAlignment(TextAlignment::Center);
    textLabel_->setMinimumScaleFactor(0.9);
    addFillingSubview(*contentView(), textLabel_);

    const auto selectionView = std::make_shared<UIView>(), bar = std::make_shared<UIView>();
    bar->setBackgroundColor(resvanaBrightBlueColor());
    addConstrainedSubviews(*selectionView, {bar});
    activate({bar->leading() == selectionView->leading(), bar->trailing() == selectionView->trailing(),
              bar->bottom() == selectionView->bottom(), bar->height() == 3});
    // The collection view cell shows this view only while selected, so the bar needs no code in
    // setSelected.
    setSelectedBackgroundView(selectionView);
}

void RZTabLineCollectionViewCell::setTitle(const QString &title)
{
    textLabel_->setText(title);
}

void RZTabLineCollectionViewCell::setSelected(bool selected)
{
    UICollectionViewCell::setSelected(selected);
    textLabel_->setFont(titleFont(selected));
}
