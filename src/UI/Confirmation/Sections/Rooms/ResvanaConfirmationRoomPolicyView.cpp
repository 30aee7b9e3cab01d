/*
 * Builds one line of a room's details from an icon, a title and a text, and hides whichever is
 * empty. The static methods choose the combination for each kind of line. The title decides the
 * style: a line with one is shaded and fills the width, while a line without one keeps a
 * constraint that layoutSubviews adjusts to the width.
 */
#include "UI/Confirmation/Sections/Rooms/ResvanaConfirmationRoomPolicyView.h"

#include "Core/DataModel/Policies/HotelPolicy.h"
#include "Core/DataModel/Reservation/BookedRoomInstance.h"
#include "Core/Localization/LabelText.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Views/Arrangement.h"
#include "UI/Confirmation/Sections/SectionParts.h"
#include "UI/DesignSystem/Icons/IconLabel.h"

using PolicyView = ResvanaConfirmationRoomPolicyView;

std::shared_ptr<UIView> PolicyView::guestView(const QString &guestName)
{
    return std::make_shared<PolicyView>("ricon-avatar", withColon(translatedStringForTag("Guest_title")), guestName);
}

std::shared_ptr<UIView> PolicyView::textView(const HotelPolicy &policy)
{
    return std::make_shared<PolicyView>(QString(), QString(), policy.text);
}

// Any value other than Smoking gives the non-smoking line, None included, so callers leave out
// rooms without a preference.
std::shared_ptr<UIView> PolicyView::smokingView(SmokingPreference preference)
{
    const bool smokes = preference == SmokingPreference::Smoking;
    return std::make_shared<PolicyView>(smokes ? "ricon-smoking" : "ricon-nosmoking", QString(),
                                        translatedStringForTag(smokes ? "smoking"_tag : "nonsmoking"_tag));
}

std::shared_ptr<UIView> PolicyView::titleView(const QString &glyph, const QString &title)
{
    return std::make_shared<PolicyView>(glyph, title, QString());
}

PolicyView::ResvanaConfirmationRoomPolicyView(const QString &glyph, const QString &title, QString text)
{
    const auto icon = labelWithCustomFont(resvanaFontWithSize(20), glyph, resvanaGrayColor());
    icon->setHidden(glyph.isEmpty());
    keepNaturalWidth(*icon);
    const auto titleLabel = confirmationLabel(title, resvanaBodyBold());
    titleLabel->setHidden(title.isEmpty());
    // The title holds on to its own width more strongly than the text does, so the text takes the
    // space left over.
    titleLabel->setContentHuggingPriority(UILayoutPriorityDefaultHigh, UILayoutConstraintAxis::Horizontal);
    // Some servers send line breaks escaped.
    const auto textLabel = confirmationLabel(text.replace("\\n", "\n"), resvanaBody());
    textLabel->setHidden(text.isEmpty());

    const auto line = withMargins(rowOf({icon, titleLabel, textLabel}, 8, UIStackViewAlignment::Center), {3, 4, 3, 4});
    // An icon alone doesn't make a line shaded: the smoking line has one, but is indented like the
    // plain texts.
    const bool isShaded = !title.isEmpty();
    if (isShaded) {
        line->setBackgroundColor(resvanaGrayColor05());
        // The 16 above lies outside the colored line, so it separates the groups without being
        // shaded.
        addFillingSubview(*this, line, {16, 0, 0, 0});
        return;
    }
    addConstrainedSubviews(*this, {line});
    // Kept because its constant changes later. The trailing edge stays fixed, so a larger indent
    // makes the line narrower.
    indent_ = line->leading() == leading();
    activate({indent_, line->trailing() == trailing(), line->top() == top(), line->bottom() == bottom()});
}

void PolicyView::layoutSubviews()
{
    // At a width of 499 there is no indent, at 500 it is 66. It is set before the base call, so
    // that this pass uses it.
    if (indent_)
        indent_->setConstant(bounds().width() < 500 ? 0 : 66);
    UIView::layoutSubviews();
}
