/*
 * Shows an icon, a title and a message for the kind of post, with one button in the bar and one
 * below the text to finish. Both buttons go through done(), which leaves closing to the owner's
 * callback. The kind is fixed at construction and decides just the icon and the title.
 */
#include "iPhoneUI/ViewControllers/PropertyPosts/ThanksForSubmittingViewController.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Support/IconGlyph.h"
#include "Platform/Containers/Navigation/UINavigationItem.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Buttons/BarButtons.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/Icons/Wordmark.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "iPhoneUI/ViewControllers/PropertyPosts/PropertyPostViews.h"

// The switch has no default, so a compiler that checks enum switches can warn when a new kind
// lacks a case. The end is reached for no declared kind.
static std::pair<QChar, QString> iconAndTitle(ThanksForSubmittingKind kind)
{
    switch (kind) {
    case ThanksForSubmittingKind::Photo:
        return {IconGlyph::photo, translatedStringForTag("ios_hp_thanks_for_photo_title")};
    case ThanksForSubmittingKind::Review:
        return {IconGlyph::checkedComment, translatedStringForTag("ios_hp_thanks_for_review_title")};
    case ThanksForSubmittingKind::CheckIn:
        return {IconGlyph::boldCheck, translatedStringForTag("ios_hp_thanks_for_checkin_title")};
    }
    Q_UNREACHABLE();
}

ThanksForSubmittingViewController::ThanksForSubmittingViewController(ThanksForSubmittingKind kind) : kind_(kind)
{
    UINavigationItem &bar = navigationItem(*this);
    bar.setLeftBarButtonItem(doneBarButton([this] { done(); }));
    bar.setTitleView(makeWordmark());
}

void ThanksForSubmittingViewController::done()
{
    // The callback may close the screen and release its last owner. This pointer keeps the object,
    // and with it the running callback, alive until the call returns. It requires that the
    // controller is held by a shared pointer.
    const auto keptAlive = shared_from_this();
    // Without a callback both buttons do nothing.
    if (callback)
        callback();
}

void ThanksForSubmittingViewController::loadView()
{
    constexpr double margin = 24, spacing = 16;
    const auto [glyph, titleText] = iconAndTitle(kind_);
    const auto icon = labelWithCustomFont(resvanaFontWithSize(100), glyph, resvanaGreenColor());
    icon->setTextAlignment(TextAlignment::Center);
    const auto title = centeredLabel(titleText, resvanaHeading2(), resvanaNavyBlueColor());
    title->setAccessibilityTraits(TraitHeader);
    const auto message = centeredLabel("ios_hp_thanks_for_message"_tag, resvanaSubtitle(), resvanaGrayColor01());
    const auto doneButton = makePropertyPostButton(translatedStringForTag("done"));
    doneButton->onTap([this] { done(); });

    auto view = std::make_shared<UIView>();
    view->setBackgroundColor(resvanaGrayColor05());
    const auto column = columnOf({icon, title, message, doneButton}, spacing);
    addConstrainedSubviews(*view, {column});
    // The column is centred and as tall as its content. On a view 375 points wide it is 375 - 2 *
    // 24 = 327 points wide.
    activate({column->leading() == view->leading() + margin, column->trailing() == view->trailing() - margin,
              column->centerY() == view->centerY()});
    setView(view);
}
