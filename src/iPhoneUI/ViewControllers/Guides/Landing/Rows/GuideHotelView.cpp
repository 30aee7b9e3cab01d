#include "iPhoneUI/ViewControllers/Guides/Landing/Rows/GuideHotelView.h"

#include "Core/Localization/Strings/GuideStrings.h"
#include "Core/Support/IconGlyph.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Images/URLImageView.h"

GuideHotelView::GuideHotelView(const CityGuide &guide, const Style &style)
{
    const auto photo = std::make_shared<URLImageView>();
    photo->setDefaultImage(UIImage::named("DestinationsPlaceholder"));
    photo->setFill(true);
    photo->setClipsToBounds(true);
    photo->setCornerRadius(style.photoSize / 2);
    if (const QUrl address = guide.hotelPhotoURL(); !address.isEmpty()) {
        photo->setPhoto(std::make_shared<URLImage>(address));
        photo->photo()->setFilledSize({style.photoSize, style.photoSize});
        photo->loadImage();
    }

    const int numberOfNights = guide.resvana->numberOfNights();
    const auto name = styledLabel(guide.resvana->hotelName, style.nameFont, style.textColor, 0);
    const auto nights =
        styledLabel(localizedIosGuidesLpYourResvanaNights(numberOfNights, QString::number(numberOfNights)),
                    style.nightsFont, style.textColor);
    const auto chevron = labelWithCustomFont(resvanaFontWithSize(24), IconGlyph::searchPlace, style.chevronColor);
    chevron->setContentHuggingPriority(UILayoutPriorityRequired, UILayoutConstraintAxis::Horizontal);
    addFillingSubview(*this, rowOf({photo, columnOf({name, nights}), chevron}, 16, UIStackViewAlignment::Center));
    activate({photo->width() == style.photoSize, photo->height() == style.photoSize});
}
