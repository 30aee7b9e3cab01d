#include "iPhoneUI/ViewControllers/Guides/Lists/Saved/RZGuideSavedPlaceTableViewCell.h"

#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Guides/Lists/GuideImageView.h"

RZGuideSavedPlaceTableViewCell::RZGuideSavedPlaceTableViewCell(const QString &reuseIdentifier)
    : UITableViewCell(UITableViewCellStyle::Default, reuseIdentifier),
      locationImageView_(std::make_shared<GuideImageView>()),
      locationTypeLabel_(styledLabel(resvanaBodyLight(), resvanaGrayColor())),
      locationNameLabel_(styledLabel(resvanaSubtitleLight(), resvanaGrayColor01()))
{
    setAccessoryType(UITableViewCellAccessoryType::DisclosureIndicator);
    const auto row = rowOf({locationImageView_, columnOf({locationTypeLabel_, locationNameLabel_}, 2)}, 16,
                           UIStackViewAlignment::Center);
    addFillingSubview(*contentView(), row);
    activate(
        {locationImageView_->height() == row->height(), locationImageView_->width() == locationImageView_->height()});
}

double RZGuideSavedPlaceTableViewCell::rowHeight()
{
    return scaledFontSizeForSize(72);
}

void RZGuideSavedPlaceTableViewCell::setLocation(const RZGuideLocation &location)
{
    locationImageView_->showPhoto(location.headerPhotoURL(), placeSymbolImage(location.locationRecord.type));
    showOrHide(*locationTypeLabel_, location.locationType);
    locationNameLabel_->setText(location.locationName);
}

QString RZGuideSavedPlaceTableViewCell::defaultAccessibilityLabel() const
{
    return locationNameLabel_->text();
}
