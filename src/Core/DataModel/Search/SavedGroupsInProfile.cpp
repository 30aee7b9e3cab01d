/*
 * Translates between the groups in a profile and the fields of change requests. Reading takes the
 * profile's own keys, such as "adults" and "children_birthdays", while requests use the
 * traveller_party names, with adults and children joined in one members field. An update compares
 * the stored group with the changed one and sends the differences. profileFieldForKey maps a
 * group's keys to the same request fields.
 */
#include "Core/DataModel/Search/SavedGroupsInProfile.h"

#include "Core/DataModel/Search/RZMutableSavedGroupInfo.h"
#include "Core/Support/TypedValues.h"

static const QString operationField = QStringLiteral("traveller_party_op");
static const QString identifierField = QStringLiteral("traveller_party_id");
static const QString nameField = QStringLiteral("traveller_party_name");
static const QString membersField = QStringLiteral("traveller_party_members");
static const QString roomsField = QStringLiteral("traveller_party_rooms");

// Used both to read birthdays and to write them, so the two directions stay in step.
static const QString birthdayFormat = QStringLiteral("yyyy-MM-dd");

static RZSavedGroupInfo groupFromResponse(const QVariantMap &response)
{
    // No ages are passed, because the children are set from their birthdays below.
    const RZGuestInfo counts = RZGuestInfo::fromSavedCounts(response.value("adults"), response.value("rooms"), {});
    RZSavedGroupInfo::Birthdays birthdays;
    for (const QString &text : arrayOfStringsForKey(response, "children_birthdays")) {
        // A text that isn't a date in this format is dropped, and the rest of the group is kept.
        if (const QDate birthday = QDate::fromString(text, birthdayFormat); birthday.isValid())
            birthdays.push_back(birthday);
    }
    RZMutableSavedGroupInfo group;
    group.setName(stringForKey(response, "name"));
    group.setRoomsCount(counts.roomsCount());
    group.setAdultsCount(counts.adultsCount());
    group.setBirthdaysOfChildren(birthdays);
    return group;
}

std::vector<SavedGroup> savedGroupsFromProfile(const QVariantMap &profile)
{
    std::vector<SavedGroup> groups;
    for (const QVariantMap &response : arrayOfDictsForKey(profile, "traveller_party"))
        groups.push_back({longLongForKey(response, "party_id"), groupFromResponse(response)});
    return groups;
}

// The adults, then each child: "2,2010-04-03,2014-11-20".
static QString members(const RZSavedGroupInfo &group)
{
    QStringList members{QString::number(group.adultsCount())};
    for (const QDate &birthday : group.birthdaysOfChildren())
        members.append(birthday.toString(birthdayFormat));
    return members.join(',');
}

QVariantMap fieldsToCreate(const RZSavedGroupInfo &group)
{
    return {{operationField, "create"},
            {nameField, group.name()},
            {membersField, members(group)},
            {roomsField, group.roomsCount()}};
}

QVariantMap fieldsToUpdate(const SavedGroup &stored, const RZSavedGroupInfo &changed)
{
    // The operation and the identifier are there even if nothing changed.
    QVariantMap fields{{operationField, "update"}, {identifierField, stored.partyID}};
    if (changed.name() != stored.info.name())
        fields.insert(nameField, changed.name());
    // Compared in the form that is sent. Changing one birthday therefore sends the whole list
    // again, with the number of adults.
    if (members(changed) != members(stored.info))
        fields.insert(membersField, members(changed));
    if (changed.roomsCount() != stored.info.roomsCount())
        fields.insert(roomsField, changed.roomsCount());
    return fields;
}

QVariantMap fieldsToDelete(const SavedGroup &stored)
{
    return {{operationField, "delete"}, {identifierField, stored.partyID}};
}

QString profileFieldForKey(std::string_view key)
{
    if (key == "name")
        return nameField;
    if (key == "roomsCount")
        return roomsField;
    // These keys share one request field, so an error in it can't be narrowed down to one of them.
    const bool isOfMembers = key == "adultsCount" || key == "childrenCount" || key == "birthdaysOfChildren";
    return isOfMembers ? membersField : QString();
}
