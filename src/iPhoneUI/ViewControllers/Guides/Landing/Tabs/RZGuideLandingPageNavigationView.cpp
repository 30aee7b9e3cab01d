/*
 * Builds the header in its constructor from three layers: the photo at the back, a gradient over
 * its lower part and the greeting on top. Nothing is updated later, so another guide needs another
 * view. The greeting is pinned to the bottom and the gradient follows its top edge.
 */
#include "iPhoneUI/ViewControllers/Guides/Landing/Tabs/RZGuideLandingPageNavigationView.h"

#include "Core/Guides/Places/GuidePhotos.h"
#include "Core/Localization/Strings/GuideStrings.h"
#include "Platform/Text/AttributedString.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/DesignSystem/Shapes/RZGradientView.h"
#include "UI/Images/URLImageView.h"

// For a stay in a suburb, the name of the city comes on a line of its own.
static AttributedString greetingForGuide(const CityGuide &guide)
{
    const QString &city = guide.city.cityName;
    // A suburb guide without the name of its main city gets the plain greeting too, instead of a
    // line with a gap in it.
    if (!guide.isSuburbGuide() || guide.resvana->guideCityName.isEmpty())
        return localizedIosGuidesLpSayHelloHeader(city);
    AttributedString greeting(localizedIosGuidesSuburbsLpSub(guide.resvana->guideCityName) + '\n',
                              {.font = resvanaTitleThin()});
    greeting.append(AttributedString(city, {.font = resvanaHeading4Light()}));
    return greeting;
}

RZGuideLandingPageNavigationView::RZGuideLandingPageNavigationView(const CityGuide &guide)
{
    constexpr double margin = 24;
    setBackgroundColor(resvanaNavyBlueColor());
    setClipsToBounds(true);

    const auto photo = std::make_shared<URLImageView>();
    photo->setFill(true);
    photo->setCornerRadius(0);
    photo->setClipsToBounds(true);
    photo->setHidesActivityIndicator(true);
    // value(0) yields an empty path for a guide without photos, where indexing would be out of
    // range.
    photo->setPhoto(
        std::make_shared<URLImage>(guidePhotoURL(guide.city.cityUFI, guide.content->overview.photoPaths.value(0))));
    photo->loadImage();
    const auto gradient = std::make_shared<RZGradientView>();
    // Darkens towards the bottom, so that the white text stays legible on a bright photo.
    gradient->setLocationsAndAlphas({{0, 0}, {0.5, 0.6}, {1, 0.8}});
    const auto greeting = styledLabel(resvanaHeading4Light(), Qt::white, 0);
    greeting->setAttributedText(greetingForGuide(guide));
    greeting->setAccessibilityTraits(TraitHeader);

    addFillingSubview(*this, photo);
    addConstrainedSubviews(*this, {gradient, greeting});
    // The greeting has no top constraint: a longer text grows upwards, and the gradient grows with
    // it to stay 24 points above the text.
    activate({
        greeting->leading() == leading() + margin,
        greeting->trailing() == trailing() - margin,
        greeting->bottom() == bottom() - margin,
        gradient->leading() == leading(),
        gradient->trailing() == trailing(),
        gradient->bottom() == bottom(),
        gradient->top() == greeting->top() - margin,
    });
}
