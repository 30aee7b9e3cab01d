/*
 * Builds a form for a travel group's name, its numbers of rooms, adults and children, and a
 * birthday for each child. The fields start from groupInfo_ and write their changes straight back
 * to it, and the add and update handlers pass it on to the editor. The children counter also
 * drives the table: setChildrenCount keeps the children in groupInfo_, the birthday fields and the
 * visible rows in step. The birthdays section exists only while there are children.
 */
#include "iPhoneUI/ViewControllers/ProfileEditor/Forms/RZUserProfileAddGroupViewController.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Platform/Foundation/Calendar.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"
#include "UI/ProfileFields/Cells/RZUserProfileValueStyleTextFieldCell.h"
#include "UI/ProfileFields/Fields/RZUserProfileCounterField.h"
#include "UI/ProfileFields/Fields/RZUserProfileDateField.h"
#include "UI/ProfileFields/Fields/RZUserProfileTextField.h"

// A new group starts with default info and party ID 0, which adding doesn't send. For a saved
// group, groupInfo_ is built from its info, and edits reach the editor only through the add and
// update buttons.
RZUserProfileAddGroupViewController::RZUserProfileAddGroupViewController(Editor editor, Palette palette,
                                                                         const std::optional<SavedGroup> &group)
    : ProfileItemViewController(std::move(editor), std::move(palette), !group), partyID_(group ? group->partyID : 0),
      groupInfo_(group ? RZMutableSavedGroupInfo(group->info) : RZMutableSavedGroupInfo())
{
    setTitle(isAdding() ? translatedStringForTag("pb_profile_add_group_vc_title")
                        : translatedStringForTag("pb_profile_edit_group_vc_title"));
    setButtonTitles({translatedStringForTag("pb_profile_add_group_button"),
                     translatedStringForTag("pb_profile_update_group_button"),
                     translatedStringForTag("pb_profile_delete_group_button")});
    addFields();
}

void RZUserProfileAddGroupViewController::addFields()
{
    const auto name = std::make_shared<RZUserProfileTextField>();
    name->setTitle(translatedStringForTag("pb_profile_group_name"));
    name->setTrackingLabel("groupName");
    name->setFieldValue(groupInfo_.name());
    name->setFieldValueChanged(guarded(this, [this](const QString &text) { groupInfo_.setName(text); }));
    // Replaces the sections with a single one at index Group, which must exist before addCounter
    // appends to it.
    sections() = {{{name}, {}, {}}};

    const auto addCounter = [this](TranslationTag title, const QString &label, int least, int value,
                                   std::function<void(int)> changed) {
        const auto counter = std::make_shared<RZUserProfileCounterField>();
        counter->setTitle(pluralizedStringForTag(title, value));
        counter->setTrackingLabel(label);
        counter->setMinValue(quint64(least));
        counter->setFieldValue(quint64(value));
        // The callback holds the counter by plain pointer, since a shared one stored in the
        // counter's own callback would keep it alive forever. The title is pluralized again on
        // each change so that it fits the new number, as when one room becomes two.
        counter->setFieldValueChanged(
            guarded(this, [title, counter = counter.get(), changed = std::move(changed)](quint64 count) {
                counter->setTitle(pluralizedStringForTag(title, qint64(count)));
                changed(int(count));
            }));
        sections()[Group].fields.push_back(counter);
    };
    const int children = groupInfo_.childrenCount();
    addCounter("ios_group_search_num_rooms_lc"_tag, "groupRooms", 1, groupInfo_.roomsCount(),
               [this](int count) { groupInfo_.setRoomsCount(count); });
    addCounter("ios_group_search_num_adults_lc"_tag, "groupAdults", 1, groupInfo_.adultsCount(),
               [this](int count) { groupInfo_.setAdultsCount(count); });
    // Only this counter may go down to 0. It goes through setChildrenCount because the birthday
    // fields have to change with it.
    addCounter("ios_group_search_num_children_lc"_tag, "groupChildren", 0, children,
               [this](int count) { setChildrenCount(size_t(count)); });
    for (int child = 0; child < children; ++child)
        addBirthdayField();
}

// Adds the first one together with its section.
void RZUserProfileAddGroupViewController::addBirthdayField()
{
    // Birthdays is 1, so a size of 1 means that only the Group section exists.
    if (sections().size() == Birthdays)
        sections().push_back({{},
                              translatedStringForTag("pb_profile_birthdays_section_title"),
                              translatedStringForTag("pb_profile_birthdays_section_subtitle")});
    auto &fields = sections()[Birthdays].fields;
    // The new field's index is also its child's index, so groupInfo_ must already hold that child.
    // With two fields present, the new one gets index 2, is titled with number 3 and is tracked as
    // groupChild_2.
    const size_t child = fields.size();
    const auto birthday = std::make_shared<RZUserProfileDateField>();
    birthday->setCell(std::make_shared<RZUserProfileValueStyleTextFieldCell>());
    birthday->fieldView()->installDisclosureIndicator();
    birthday->setTitle(translatedStringForTag("ios_group_search_child_count", qint64(child) + 1));
    birthday->setTrackingLabel(QStringLiteral("groupChild_%1").arg(child));
    birthday->setMaxValue(Calendar::today());
    birthday->setFieldValue(groupInfo_.birthdaysOfChildren()[child]);
    // The captured index stays right for as long as the field is shown, because setChildrenCount
    // removes children and fields only from the end.
    birthday->setFieldValueChanged(guarded(this, [this, child](QDate day) { groupInfo_.setBirthday(day, child); }));
    birthday->setDelegate(this);
    fields.push_back(birthday);
}

// Adds or removes children at the end, together with their fields, and reports the same changes to
// the table. What is reported between beginUpdates and endUpdates has to match the change in
// sections(). A section that appears or disappears is therefore reported as a whole, without its
// rows.
void RZUserProfileAddGroupViewController::setChildrenCount(size_t count)
{
    constexpr auto fade = UITableViewRowAnimation::Fade;
    const size_t before = groupInfo_.birthdaysOfChildren().size();
    tableView()->beginUpdates();
    while (groupInfo_.birthdaysOfChildren().size() > count) {
        groupInfo_.removeLastChild();
        sections()[Birthdays].fields.pop_back();
        // The count has just dropped, so it equals the index of the removed row. Going from 3
        // children to 1 deletes rows 2 and 1, their positions before the update.
        if (count > 0)
            tableView()->deleteRowsAtIndexPaths({{Birthdays, groupInfo_.childrenCount()}}, fade);
    }
    while (groupInfo_.birthdaysOfChildren().size() < count) {
        // The child goes in first, because addBirthdayField reads its birthday. It starts out with
        // age 0.
        groupInfo_.addChildWithBirthday(RZSavedGroupInfo::approximateBirthdaysFromAges({0}, Calendar::today()).front());
        addBirthdayField();
        // Going from 1 child to 3 inserts rows 1 and 2. Going up from none, the section inserted
        // below brings its rows along.
        if (before > 0)
            tableView()->insertRowsAtIndexPaths({{Birthdays, groupInfo_.childrenCount() - 1}}, fade);
    }
    if (count == 0 && before > 0) {
        // The first loop has emptied this section. Once it is dropped, addBirthdayField creates it
        // again for the next child.
        sections().pop_back();
        tableView()->deleteSections({Birthdays}, fade);
    } else if (count > 0 && before == 0) {
        tableView()->insertSections({Birthdays}, fade);
    }
    tableView()->endUpdates();
}

void RZUserProfileAddGroupViewController::fieldBecameFirstResponder(RZUserProfileField &field)
{
    GoogleAnalyticsHelper::trackEvent("Field Select", "Edit Group", field.trackingLabel());
    ProfileItemViewController::fieldBecameFirstResponder(field);
}

// Operations

static void showGroupError(bool isNameRejected)
{
    // A rejected name gets its own message, as the user can correct it in the form. Other errors
    // share the general one.
    if (isNameRejected)
        showMessage(translatedStringForTag("pb_editing_groups_name_error_msg"),
                    translatedStringForTag("form_incomplete_title"));
    else
        showMessage(translatedStringForTag("pb_editing_groups_failed_msg"),
                    translatedStringForTag("pb_editing_groups_failed_title"));
}

void RZUserProfileAddGroupViewController::addButtonTapped(RZUserProfileAddUpdateDeleteButtonsFooterView &)
{
    run(
        translatedStringForTag("pb_profile_adding_group"),
        [this](auto completion) { editor().addGroupInfo(groupInfo_, completion); },
        [](const Error &error) { showGroupError(rejects(error, "name")); });
    GoogleAnalyticsHelper::trackEvent("Added Travel Group", "user_profile");
}

void RZUserProfileAddGroupViewController::updateButtonTapped(RZUserProfileAddUpdateDeleteButtonsFooterView &)
{
    // Unlike adding, this passes partyID_ to tell the editor which group the edited info belongs
    // to.
    run(
        translatedStringForTag("pb_profile_updating_group"),
        [this](auto completion) { editor().setGroupInfo(groupInfo_, partyID_, completion); },
        [](const Error &error) { showGroupError(rejects(error, "name")); });
    GoogleAnalyticsHelper::trackEvent("Updated Travel Group", "user_profile");
}

void RZUserProfileAddGroupViewController::deleteButtonTapped(RZUserProfileAddUpdateDeleteButtonsFooterView &)
{
    // The ID is enough here, so edits made in the form play no part in deleting.
    run(
        translatedStringForTag("pb_profile_deleting_group"),
        [this](auto completion) { editor().deleteGroup(partyID_, completion); },
        [](const Error &error) { showGroupError(rejects(error, "name")); });
    GoogleAnalyticsHelper::trackEvent("Deleted Travel Group", "user_profile");
}
