/*
 * Describes tasks as lists of controls and picks the one to press next on the current screen.
 * Controls are named by the tags of their translated texts, so the lists hold in any language. The
 * order in a list is a priority: the first entry that is on the screen and has presses left wins.
 * The counts belong to the caller, who has to pass the same ones again at each step.
 */
#include "Walker/Errands.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Support/AccessibleControls.h"

// Adding a room is limited to one press, after which the entries below it get their turn.
const Errand Errand::reserve{
    .name = "reserve",
    .method = "resvanas.processResvana",
    .controls = {{"OK"_tag},
                 {"yes"_tag},
                 {"confirm"_tag},
                 {"room_list_add_room_named"_tag, 1},
                 {"book_now"_tag},
                 {"proceed"_tag},
                 {"ios_bp_cta_reserve"_tag},
                 {"hotel_view_CTA"_tag}},
};

// The check-in date stays on the screen beside the button for availability. Its limit of one press
// lets the errand move on to that button once a date was picked.
const Errand Errand::changeDates{
    .name = "change the dates",
    .method = "mobile.changeHotelReservation",
    .controls = {{"OK"_tag},
                 {"pb_ios_change_dates_back_to_resvana"_tag, 1},
                 {"pb_ios_change_dates_yes_make_changes"_tag},
                 {"done"_tag, 1},
                 {"pb_ios_change_dates_check_in"_tag, 1},
                 {"pb_ios_check_availability"_tag, 1},
                 {"pb_ios_change_dates_button"_tag, 1}},
};

const Errand Errand::cancel{
    .name = "cancel",
    .method = "mobile.cancelResvana",
    .controls = {{"OK"_tag}, {"cancel_the_entire_resvana"_tag}, {"pb_ios_change_dates_cancel_button"_tag, 1}},
};

const Errand Errand::write{
    .name = "write to the property",
    .method = "*",
    .controls = {{"p2g_ios_ui_send_button"_tag, 1}, {"type_message_here"_tag, 1}},
};

// A row's name goes on with its value, and a button's with what it is about.
static bool isNamed(const AccessibleView &control, const TranslationTag &tag)
{
    const QString name = control.text(QAccessible::Name), text = ResvanaI18N::instance()->translationForTag(tag.text());
    // "Guests" matches "Guests, 2" but not "Guests and rooms". Of a text with placeholders only
    // the part before the first $ is compared: "Add $1@" matches "Add Suite". That part must not
    // be empty, as each name starts with an empty text.
    return name == text || name.startsWith(text + ',')
        || (text.contains('$') && name.contains(text.section('$', 0, 0).trimmed()));
}

AccessibleView *Errand::next(const AccessibleControls &screen, Presses &presses) const
{
    for (const auto &[tag, mostPresses] : controls) {
        const auto control = std::ranges::find_if(
            screen.usable(), [&tag = tag](const AccessibleView *each) { return isNamed(*each, tag); });
        // Counts only when the control is there. With a limit of 1 the first call finds 0 < 1 and
        // returns it; the next finds 1 < 1 and goes on to the following entry.
        if (control != screen.usable().end() && presses[tag.text()]++ < mostPresses)
            return *control;
    }
    // Nothing on this screen leads further.
    return nullptr;
}
