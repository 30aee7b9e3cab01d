#include "Walker/Errands.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Walker/AccessibleControls.h"

const Errand Errand::reserve{"reserve",
                             "resvanas.processResvana",
                             {"OK"_tag, "yes"_tag, "confirm"_tag, "book_now"_tag, "proceed"_tag,
                              "ios_bp_cta_reserve"_tag, "room_list_add_room_named"_tag, "hotel_view_CTA"_tag}};
const Errand Errand::changeDates{"change the dates",
                                 "mobile.changeHotelReservation",
                                 {"OK"_tag, "pb_ios_change_dates_back_to_resvana"_tag,
                                  "pb_ios_change_dates_yes_make_changes"_tag, "pb_ios_check_availability"_tag,
                                  "done"_tag, "pb_ios_change_dates_check_in"_tag, "pb_ios_change_dates_button"_tag}};
const Errand Errand::cancel{"cancel",
                            "mobile.cancelResvana",
                            {"OK"_tag, "cancel_the_entire_resvana"_tag, "pb_ios_change_dates_cancel_button"_tag}};
const Errand Errand::write{"write to the property", "*", {"p2g_ios_ui_send_button"_tag, "type_message_here"_tag},
                          "p2g_ios_ui_send_button"_tag};

AccessibleView *Errand::next(const AccessibleControls &screen) const
{
    for (const TranslationTag &tag : controls) {
        // A text with a placeholder matches whatever it is about.
        const QString wanted = ResvanaI18N::instance()->translationForTag(tag.text()).section('$', 0, 0).trimmed();
        for (AccessibleView *control : screen.usable()) {
            const QString name = control->text(QAccessible::Name);
            if (tag.text().endsWith("_named") ? name.contains(wanted) : name == wanted)
                return control;
        }
    }
    return nullptr;
}
