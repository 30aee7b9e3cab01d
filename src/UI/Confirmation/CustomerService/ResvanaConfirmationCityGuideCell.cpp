/*
 * Builds the city guide banner in layers: a photo, a dark veil over it, then the title, call to
 * action and three features in white. The constructor does all of it once, with the guide from the
 * shared store or, if there is none, a summary made from the hotel's city. Only the text column
 * gives the cell its height.
 */
#include "UI/Confirmation/CustomerService/ResvanaConfirmationCityGuideCell.h"

#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Networking/ServerURLFunctions.h"
#include "Core/Stores/Destinations/CityGuideStore.h"
#include "Core/Support/GuideGlyph.h"
#include "Platform/Views/Arrangement.h"
#include "UI/Confirmation/CustomerService/ConfirmationLabels.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Images/URLImageView.h"

// The store can answer with the guide of another city. For a hotel in city 10 and a guide for city
// 20, the suburb text names the hotel's city; if both are 10, the title names the guide's. The
// summary made from the hotel has equal ids, so it takes the second form.
static QString guideBannerTitle(const CityGuideSummary &guide, const Hotel &hotel)
{
    const bool isSuburbGuide = guide.cityUFI != hotel.city_id;
    return isSuburbGuide ? translatedStringForTag("ios_guides_suburbs_confsub", hotel.localizedCityName())
                         : translatedStringForTag("ios_conf_banner_cg_ufi_name", guide.cityName);
}

static std::shared_ptr<UIView> guideBannerCallToAction(bool guideDownloaded)
{
    const QString text = translatedStringForTag(guideDownloaded ? "ios_conf_banner_cg_cta_downloaded"_tag
                                                                : "ios_conf_banner_cg_cta"_tag);
    const auto box = withMargins(centeredConfirmationLabel(text, resvanaSubtitleMedium(), Qt::white), {7, 11, 7, 11});
    box->setBackgroundColor(resvanaBrightBlueColor());
    box->layer()->setCornerRadius(3);
    // Centering in a column keeps the blue box as wide as its text instead of stretching it across
    // the banner.
    return columnOf({box}, 0, UIStackViewAlignment::Center);
}

static std::shared_ptr<UIView> guideBannerFeature(QChar glyph, TranslationTag caption)
{
    const auto icon = labelWithCustomFont(cityGuideFontWithSize(55), glyph, Qt::white);
    icon->setTextAlignment(TextAlignment::Center);
    const QString text = translatedStringForTag(caption);
    const auto label = centeredConfirmationLabel(text, resvanaBodyMedium(), Qt::white);
    // "City secrets" may take two lines, while "Restaurants" stays on one and shrinks, down to 60%
    // of its size.
    label->setNumberOfLines(text.contains(u' ') ? 2 : 1); // a long word would be broken in two
    label->setMinimumScaleFactor(0.6);
    return columnOf({icon, label}, 1);
}

ResvanaConfirmationCityGuideCell::ResvanaConfirmationCityGuideCell(const RZCompletedResvana &resvana,
                                                                   bool guideDownloaded)
{
    // The reservation must have its hotel, which the title and the guide lookup both need.
    const Hotel &hotel = *resvana.hotel;
    const CityGuideSummary guide = CityGuideStore::shared()
                                       .getCityGuideForUFI(hotel.city_id)
                                       .value_or(CityGuideSummary{hotel.city_id, hotel.localizedCityName()});
    // A photo that fills its view can be larger than the cell.
    setClipsToBounds(true);
    // Comes before the text is added, because later subviews lie on top.
    addPhoto(guide.guideImagePath);

    const auto title = centeredConfirmationLabel(guideBannerTitle(guide, hotel), resvanaHeading1(), Qt::white);
    title->setNumberOfLines(1);
    title->setMinimumScaleFactor(0.75);
    const auto features = rowOf({guideBannerFeature(GuideGlyph::attractions, "ios_welcome_attractions"_tag),
                                 guideBannerFeature(GuideGlyph::restaurants, "ios_welcome_restaurants"_tag),
                                 guideBannerFeature(GuideGlyph::secrets, "ios_welcome_city_secrets"_tag)},
                                8, UIStackViewAlignment::Top);
    // Equal widths keep the middle feature centered however long the captions are.
    features->setDistribution(UIStackViewDistribution::FillEqually);
    addFillingSubview(*contentView(), columnOf({title, guideBannerCallToAction(guideDownloaded), features}, 13),
                      {16, 20, 16, 20});
}

void ResvanaConfirmationCityGuideCell::addPhoto(const QString &path)
{
    // Placed by frame, so that the photo's size doesn't affect the cell's.
    const auto photoView = std::make_shared<URLImageView>(contentView()->bounds());
    // The bounds at construction are only a start; the mask makes the photo follow the cell's
    // later size.
    photoView->setAutoresizingMask(FlexibleSize);
    photoView->setFill(true);
    photoView->setHidesActivityIndicator(true);
    photoView->setBackgroundColor(resvanaGrayColor()); // dark enough for the white text
    contentView()->addSubview(photoView);

    const auto veil = std::make_shared<UIView>();
    // Darkens the photo by 15%, so a white pixel of 255 becomes about 217 and white text stands
    // out.
    veil->setBackgroundColor(QColor::fromRgbF(0, 0, 0, 0.15f));
    addFillingSubview(*contentView(), veil);

    // The gray background then stays, already under the veil.
    if (path.isEmpty())
        return;
    photoView->setPhoto(std::make_shared<URLImage>(ServerURLFunctions::staticAssetURL(path)));
    photoView->loadImage();
}
