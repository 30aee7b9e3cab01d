/*
 * Builds the view of a local's tip as one column: a thank-you row outside a popup, the photo with
 * a title over it, then the name, the walk, the tip and two link buttons. Everything is laid out
 * once in the constructor from the given secret, so a later change to the secret has no effect
 * here. The buttons get no action in this code; the owner attaches one to each through the
 * accessors.
 */
#include "iPhoneUI/ViewControllers/ReviewLaunchpad/CitySecrets/RZRCitySecretView.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Localization/UnitText.h"
#include "Core/Support/IconGlyph.h"
#include "Platform/Controls/UIImageView.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Icons/RZIconAndTextLabel.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Reviews/Cards/ReviewSpacing.h"

using namespace ReviewSpacing;

namespace {

std::shared_ptr<UIButton> linkButton(const QString &title, const UIFont &font)
{
    auto button = std::make_shared<UIButton>();
    button->setTitle(title);
    button->setTitleColor(resvanaBrightBlueColor());
    button->titleLabel()->setFont(font);
    // A minimum height keeps the text-only button easy to tap, and lets it grow with a larger
    // font.
    activate({button->height() >= 44});
    return button;
}

std::shared_ptr<UIView> makeCover(const UIImage &photo)
{
    constexpr double height = 150;
    const auto cover = std::make_shared<UIView>(), shade = std::make_shared<UIView>();
    const auto imageView = std::make_shared<UIImageView>(photo);
    // Without a photo, black still gives the white title enough contrast.
    imageView->setBackgroundColor(Qt::black);
    // Filling scales the photo until both sides are covered, so the excess has to be clipped. A
    // square photo in a cover of 375 by 150 is drawn at 375 by 375 and loses 225 points of its
    // height.
    imageView->setContentMode(UIViewContentMode::ScaleAspectFill);
    imageView->setClipsToBounds(true);
    // The photo must not determine the size.
    for (const auto axis : {UILayoutConstraintAxis::Horizontal, UILayoutConstraintAxis::Vertical}) {
        imageView->setContentCompressionResistancePriority(1, axis);
        imageView->setContentHuggingPriority(1, axis);
    }
    shade->setBackgroundColor(QColor(0, 0, 0, 90)); // keeps the title legible
    // The order of adding is the drawing order: photo, shade, title.
    addFillingSubview(*cover, imageView);
    addFillingSubview(*cover, shade);
    const auto title = centeredLabel("ios_ugc_city_secret"_tag, resvanaHeading1(), Qt::white);
    addFillingSubview(*cover, title, {large, medium, large, medium});
    // A minimum, because the title fills the cover up to its margins: a long translation makes the
    // cover taller than 150 instead of being cut off.
    activate({cover->height() >= height});
    return cover;
}

} // namespace

RZRCitySecretView::RZRCitySecretView(const RZRCitySecret &secret, bool isInPopup)
    : exploreButton_(linkButton(translatedStringForTag("ios_ugc_explore_guide_cta"), resvanaTitle())),
      noThanksButton_(linkButton(translatedStringForTag("ios_ugc_no_thanks"), resvanaSubtitle()))
{
    setBackgroundColor(Qt::white);
    // The travel time is read here once, so it must be in the secret before the view is made.
    const auto walk = std::make_shared<RZIconAndTextLabel>(
        IconGlyph::walkingPerson,
        translatedStringForTag("ios_ugc_x_distance_from_stay", minutesString(secret.expectedTravelTime)));
    for (const auto &label : {walk->iconLabel(), walk->textLabel()})
        label->setTextColor(resvanaGrayColor());
    walk->textLabel()->setFont(resvanaSubtitle());
    walk->iconLabel()->setFont(resvanaIconFontBeside(resvanaSubtitle()));

    const auto texts = columnOf({centeredLabel(secret.name, resvanaHeading1(), resvanaGrayColor01()), walk,
                                 centeredLabel(secret.tip, resvanaSubtitle(), resvanaGrayColor01())},
                                small, UIStackViewAlignment::Center);
    const auto padded =
        withMargins(columnOf({texts, exploreButton_, noThanksButton_}, small), {medium, medium, medium, medium});
    // The cover has no margins and reaches the edges; the texts and buttons are inset.
    std::vector<std::shared_ptr<UIView>> rows{makeCover(secret.photoImage), padded};
    if (!isInPopup) {
        // Used on both sides, so that the text stays centered while it keeps clear of the button.
        constexpr double besideCloseButton = 52;
        const auto thanks =
            withMargins(centeredLabel("ios_ugc_thanks_for_rating_header"_tag, resvanaSubtitle(), resvanaGrayColor()),
                        {small, besideCloseButton, small, besideCloseButton});
        activate({thanks->height() >= 44});
        rows.insert(rows.begin(), thanks);
    }
    addFillingSubview(*this, columnOf(rows));
}
