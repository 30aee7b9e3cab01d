/*
 * Fills a tile with a landmark's photo and sets its name, type and walking distance over a
 * gradient at the bottom. Photo, gradient and texts are added in that order, so each is drawn
 * above the one before. None of them takes touches, which leaves these to the tile itself.
 */
#include "iPhoneUI/ViewControllers/Guides/Landing/Overview/RZAttractionViewSubtitle.h"

#include "Core/Guides/Lists/TopAttractions.h"
#include "Core/Localization/RightToLeftText.h"
#include "Core/Support/IconGlyph.h"
#include "Platform/Text/AttributedString.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/DesignSystem/Shapes/RZGradientView.h"
#include "UI/Images/URLImageView.h"

// "Museum • 5 minutes' walk", with an icon before the distance.
static AttributedString subtitleForLandmark(const CityGuide &guide, const RZGuideLandmark &landmark)
{
    const QString distance = distanceTextForPlace(guide, landmark);
    AttributedString subtitle(landmark.locationType);
    // Without a type there is nothing to separate, and the subtitle starts with the icon.
    if (!subtitle.isEmpty())
        subtitle.append(QString(" • "));
    subtitle.append(AttributedString(IconGlyph::walkingPerson, {.font = resvanaFontWithSize(15)}));
    subtitle.append(prefixBidiForString(' ' + distance));
    return subtitle;
}

RZAttractionViewSubtitle::RZAttractionViewSubtitle(const CityGuide &guide, const RZGuideLandmark &landmark)
{
    constexpr double margin = 24;
    const auto photo = std::make_shared<URLImageView>();
    photo->setFill(true);
    photo->setCornerRadius(0);
    photo->setClipsToBounds(true);
    photo->setUserInteractionEnabled(false);
    photo->setPhoto(std::make_shared<URLImage>(landmark.headerPhotoURL()));
    photo->loadImage();

    const auto title = styledLabel(landmark.locationName, resvanaSansCondBold().withSize(20), Qt::white, 2);
    const auto subtitle = styledLabel(resvanaSansLight().withSize(14), Qt::white);
    subtitle->setAttributedText(subtitleForLandmark(guide, landmark));
    const auto texts = columnOf({title, subtitle}, 5);
    texts->setUserInteractionEnabled(false);
    const auto gradient = std::make_shared<RZGradientView>();
    // Goes from fully clear at the start to 70% opaque at the end, so the photo fades behind the
    // white texts without a hard edge.
    gradient->setLocationsAndAlphas({{0, 0}, {1, 0.7}});
    gradient->setUserInteractionEnabled(false);

    addFillingSubview(*this, photo);
    addConstrainedSubviews(*this, {gradient, texts});
    // The texts hang from the bottom and grow upwards. The gradient starts 32 above them, so a
    // title of two lines makes it taller as well.
    activate({
        texts->leading() == leading() + margin,
        texts->trailing() == trailing() - margin,
        texts->bottom() == bottom() - 16,
        gradient->leading() == leading(),
        gradient->trailing() == trailing(),
        gradient->bottom() == bottom(),
        gradient->top() == texts->top() - 32,
    });
    // Put together from plain texts, because the subtitle contains an icon character that can't be
    // read aloud.
    setAccessibilityLabel(
        QStringList{landmark.locationName, landmark.locationType, distanceTextForPlace(guide, landmark)}.join(
            listSeparator()));
}
