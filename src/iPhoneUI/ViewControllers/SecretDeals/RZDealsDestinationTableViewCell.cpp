/*
 * Builds and fills the city row of the deals destination chooser. The constructor lays out the
 * photo beside the two labels once, and configureWithCity then replaces the contents of all three,
 * so a recycled row keeps nothing of its former city.
 */
#include "iPhoneUI/ViewControllers/SecretDeals/RZDealsDestinationTableViewCell.h"

#include "Core/Deals/RZContinentCity.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Images/URLImageView.h"

RZDealsDestinationTableViewCell::RZDealsDestinationTableViewCell(const QString &reuseIdentifier)
    : UITableViewCell(UITableViewCellStyle::Default, reuseIdentifier), cityImageView_(std::make_shared<URLImageView>()),
      nameLabel_(styledLabel(resvanaTitle(), resvanaGrayColor01())),
      countryLabel_(styledLabel(resvanaSubtitle(), resvanaGrayColor()))
{
    // With the insets of 5 above and below, the photo needs 70 points, which fits the chooser's
    // row height of 80.
    constexpr double photoSize = 60;
    cityImageView_->setFill(true);
    const auto row =
        rowOf({cityImageView_, columnOf({nameLabel_, countryLabel_}, 2)}, 12, UIStackViewAlignment::Center);
    addFillingSubview(*contentView(), row, {5, 15, 5, 15});
    activate({cityImageView_->width() == photoSize, cityImageView_->height() == photoSize});
}

void RZDealsDestinationTableViewCell::configureWithCity(const RZContinentCity &city)
{
    // The photo must be set before loadImage, which would otherwise act on the previous city's
    // photo.
    cityImageView_->setPhoto(std::make_shared<URLImage>(city.imageURL100()));
    cityImageView_->loadImage();
    nameLabel_->setText(city.name_trans);
    countryLabel_->setText(city.country_name_trans);
}
