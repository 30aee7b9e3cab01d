/*
 * Changes a signed-in user's profile. The handler finds the account by the call, and ProfileUpdate
 * applies the arguments named in "fields" to its own copy, collecting an error for each failed
 * check. One call makes one kind of change: e-mail addresses, cards, groups of travellers or plain
 * values. The copy is saved only if there are no errors, so a call takes effect as a whole or not
 * at all. This is why the methods may go on changing the copy after a failed check.
 */
#include "servers/Methods/Accounts/AccountFaults.h"
#include "servers/Methods/Accounts/ProfileResponse.h"
#include "servers/Methods/Payment/Cards.h"
#include "servers/Methods/ServerMethods.h"

#include "Platform/Foundation/Calendar.h"

#include <QRegularExpression>

#include <algorithm>

namespace {

// Applies one call to a copy of the account. Clients omit empty values, so an argument that is named in "fields" but
// has no value clears the field.
class ProfileUpdate
{
public:
    // The whole update runs here, so account() and errors() are final once the object exists. The
    // first matching branch wins: a call that names "email_op" and "city" changes the addresses
    // and ignores the city.
    ProfileUpdate(const ServerCall &call, Accounts &accounts, Account account)
        : call_(call), accounts_(accounts), account_(std::move(account)), fields_(call.list("fields"))
    {
        if (names("email_op"))
            changeEmails();
        else if (names("cc_id") || names("cc_number"))
            changeCards();
        else if (names("traveller_party_op"))
            changeGroups();
        else
            changeValues();
    }

    // Fit for saving only while errors() is empty, because a failed check doesn't undo changes to
    // the copy.
    const Account &account() const { return account_; }
    // {"field", "message"} for each rejected argument.
    const QVariantList &errors() const { return errors_; }

private:
    using Keys = std::initializer_list<std::pair<const char *, const char *>>;

    // True also for an argument without a value, unlike call_.has(). The difference is what lets a
    // client clear a field.
    bool names(const char *argument) const { return fields_.contains(argument); }
    // Returns the condition, so that a check can guard a branch or be chained with &&. It doesn't
    // stop the update, which lets one call report several errors.
    bool check(bool isValid, const char *field, const char *message)
    {
        if (!isValid)
            errors_ += QVariantMap{{"field", field}, {"message", message}};
        return isValid;
    }
    // A field without a value passes, since it is being cleared. The pattern has to match the
    // whole text, and with the Unicode option \d and \w also accept digits and letters beyond
    // ASCII.
    void checkFormat(const char *field, const char *pattern)
    {
        const QRegularExpression format(QRegularExpression::anchoredPattern(pattern),
                                        QRegularExpression::UseUnicodePropertiesOption);
        check(!call_.has(field) || format.match(call_.text(field)).hasMatch(), field, "This value is not valid.");
    }
    // The && stops at the first failure, so an address gets one error at most and a malformed one
    // isn't looked up.
    bool checkNewEmail(const char *field)
    {
        const QString address = call_.text(field);
        return check(isEmailAddress(address), field, "This is not a valid e-mail address.")
            && check(!accounts_.findByEmail(address), field, "This e-mail address is already in use.");
    }
    // Arguments that aren't named keep their stored value.
    void copy(QVariantMap &values, Keys keys) const
    {
        for (const auto &[argument, key] : keys) {
            if (names(argument))
                values[key] = call_.text(argument);
        }
    }
    // Changes a map nested in the profile by way of a copy. An empty result isn't stored, so an
    // account without a business address doesn't gain an empty one from an unrelated call.
    void copyInto(const char *dictionary, Keys keys)
    {
        QVariantMap values = account_.profile.value(dictionary).toMap();
        copy(values, keys);
        if (!values.isEmpty())
            account_.profile[dictionary] = values;
    }
    // Returns -1 if no entry has the id, which callers test with index >= 0.
    static qsizetype indexOf(const QVariantList &entries, const char *key, qint64 id)
    {
        const auto found = std::ranges::find(
            entries, id, [&](const QVariant &entry) { return entry.toMap().value(key).toLongLong(); });
        return found == entries.end() ? -1 : found - entries.begin();
    }
    void changeValues();
    void changePreferences();
    void changeEmails();
    void changeCards();
    void changeGroups();

    const ServerCall &call_;
    Accounts &accounts_;
    Account account_;
    QStringList fields_;
    QVariantList errors_;
};

void ProfileUpdate::changeValues()
{
    // Six to twenty digits with punctuation or spaces between them: "+31 (0)20 123" has eight and
    // passes, "12345" has too few, and a letter anywhere fails.
    for (const char *field : {"phone", "bs_phone", "bbtool_telephone"})
        checkFormat(field, R"((\W*\d){6,20}\W*)");
    // Two to twelve letters or digits, with separators allowed: "1012 AB" counts as six.
    for (const char *field : {"zip", "bs_zip", "bbtool_zipcode"})
        checkFormat(field, R"((\W*\w){2,12}\W*)");
    const QDate birthday = call_.day("date_of_birth");
    // The date has to lie before today, so today itself is refused.
    check(!call_.has("date_of_birth") || (birthday.isValid() && birthday < Calendar::today()), "date_of_birth",
          "This date is not valid.");
    // Read from the stored profile before anything is copied. No argument maps to "is_admin", so a
    // call can't grant the right to itself.
    const bool isAdministrator = account_.profile.value("bbtool").toMap().value("is_admin").toBool();
    // Tests the names in "fields" and not the values, so clearing such a field needs the right as
    // well. The text from qPrintable() lasts only until the end of the statement, which suffices
    // because check() puts a copy into the error.
    for (const QString &field : fields_)
        check(isAdministrator || !field.startsWith("bbtool_"), qPrintable(field),
              "Only an administrator can change this.");

    copy(account_.profile,
         {{"firstname", "first_name"},
          {"lastname", "last_name"},
          {"phone", "telephone"},
          {"date_of_birth", "date_of_birth"},
          {"gender", "gender"},
          {"cc1", "country"},
          {"city", "city"},
          {"address", "street"},
          {"zip", "zipcode"},
          {"company_name", "company_name"},
          {"vat_number", "vat_number"}});
    // The keys repeat those of the private address, so they need a map of their own to keep the
    // two apart.
    copyInto("business_address",
             {{"bs_address", "street"},
              {"bs_city", "city"},
              {"bs_zip", "zipcode"},
              {"bs_cc1", "country"},
              {"bs_phone", "telephone"}});
    copyInto("bbtool",
             {{"bbtool_company_name", "company_name"},
              {"bbtool_email_address", "company_email"},
              {"bbtool_vat_number", "vat_number"},
              {"bbtool_street", "street"},
              {"bbtool_city", "city"},
              {"bbtool_zipcode", "zipcode"},
              {"bbtool_country", "country"},
              {"bbtool_telephone", "telephone"}});
    changePreferences();

    // The primary address is at index 0. Sending it again unchanged is no error; without this test
    // checkNewEmail() would report it as already in use.
    if (names("email") && account_.indexOfEmail(call_.text("email")) != 0 && checkNewEmail("email")) {
        QVariantList emails = account_.profile["emails"].toList();
        emails[0] = emailEntry(call_.text("email"), true);
        account_.profile["emails"] = emails;
    }
}

void ProfileUpdate::changePreferences()
{
    copy(account_.profile,
         {{"preferred_travel_purpose", "preferred_travel_purpose"},
          {"preferred_star_rating", "star_rating_min"},
          {"lower_price_bucket", "lower_price_bucket"},
          {"higher_price_bucket", "higher_price_bucket"}});
    if (names("preferred_facility"))
        account_.profile["preferred_facilities"] = call_.list("preferred_facility");
    // value() returns an empty text outside the list: 1 gives "no", 2 gives "yes", and 0 or 7
    // gives "".
    if (names("smoke_preference"))
        account_.profile["smoke_preference"] = QStringList{"", "no", "yes"}.value(call_.integer("smoke_preference"));
}

// Works on a copy of the list, which the last line puts back. An unknown address ends the method
// early, because the operations after it use the index.
void ProfileUpdate::changeEmails()
{
    QVariantList emails = account_.profile["emails"].toList();
    const QString operation = call_.text("email_op");
    const qsizetype index = account_.indexOfEmail(call_.text("email_address"));
    // Tested before the index, since an address to be added isn't in the list yet. It starts out
    // unconfirmed and at the end.
    if (operation == "add") {
        if (checkNewEmail("email_address"))
            emails += emailEntry(call_.text("email_address"), false);
    } else if (!check(index >= 0, "email_address", "The address doesn't belong to this account.")) {
        return;
    } else if (operation == "delete") {
        // The removal runs even if this check fails, but the error then keeps the copy from being
        // saved.
        check(index > 0, "email_address", "The primary address can't be removed.");
        emails.removeAt(index);
    } else if (check(operation == "update", "email_op", "Unknown operation.")) {
        QVariantMap email = emails[index].toMap();
        email["business"] = call_.flag("email_is_business");
        emails[index] = email;
        // Being primary means being first: moving index 2 of a, b, c gives c, a, b. An unconfirmed
        // address stays in its place and causes an error.
        if (call_.flag("email_is_primary")
            && check(email["verified"].toBool(), "email_address", "Confirm the address first."))
            emails.move(index, 0);
    }
    account_.profile["emails"] = emails;
}

// Only the last four digits of a number are stored.
void ProfileUpdate::changeCards()
{
    QVariantList cards = account_.profile["cc_details"].toList();
    qsizetype index = indexOf(cards, "cc_id", call_.integer("cc_id"));
    // Without "cc_id" in the fields the call adds a card. The checks run one after the other
    // without stopping, so the client learns of all wrong entries at once.
    if (!names("cc_id")) {
        const QString number = call_.text("cc_number").remove(u' ');
        const int type = int(call_.integer("cc_type"));
        // A Carte Bleue can have the number of a Visa card or a Mastercard, and no property takes it.
        const bool hasAnyNumber = type > 0 && nameOfCardType(type).isEmpty();
        check(hasValidCheckDigit(number), "cc_number", "This card number is not valid.");
        check(call_.has("cc_cardholder"), "cc_cardholder", "The card holder is missing.");
        check(hasAnyNumber || isNumberOfCardType(number, type), "cc_type", "The card is of another type.");
        // The size before appending is the index of the new card, so the code below can fill in
        // its expiry date like that of a stored card.
        index = cards.size();
        cards += QVariantMap{{"cc_id", account_.issueID()},
                             {"cc_type_id", type},
                             {"last_digits", number.right(4)},
                             {"cc_name", call_.text("cc_cardholder")},
                             {"cc_is_business", 0}};
    } else if (!check(index >= 0, "cc_id", "The card doesn't belong to this account.")) {
        return;
    }

    // Naming the card and nothing else removes it; with any further field it is changed instead.
    if (fields_ == QStringList{"cc_id"}) {
        cards.removeAt(index);
    } else {
        const QDate expiry = call_.day("cc_expiration_date");
        QVariantMap card = cards[index].toMap();
        // Replaces the stored year and month. A missing or invalid date gives 0 for both, as QDate
        // defines it.
        card.insert({{"cc_expire_year", expiry.year()}, {"cc_expire_month", expiry.month()}});
        // An expired card can still be marked as one for business trips. The date is sent along.
        const bool isOnlyMarked = names("cc_is_business") && card == cards[index].toMap();
        // Equal maps mean that the date sent is the stored one. A card stored with 3/2020 passes
        // when the call repeats that month and names "cc_is_business", whereas 4/2020 is checked
        // against today. A new card has no stored date, so it differs and is always checked.
        check(isOnlyMarked || isValidOn(Calendar::today(), card), "cc_month", "The card has expired.");
        // Set after the comparison above, which a changed mark would otherwise upset.
        if (names("cc_is_business"))
            card["cc_is_business"] = int(call_.flag("cc_is_business"));
        cards[index] = card;
    }
    account_.profile["cc_details"] = cards;
}

// Creates, deletes or changes a group, again on a copy of the list. Any operation other than
// "create" needs the id of a stored group, and one that is neither "create" nor "delete" counts as
// a change.
void ProfileUpdate::changeGroups()
{
    QVariantList groups = account_.profile["traveller_party"].toList();
    const QString operation = call_.text("traveller_party_op");
    qsizetype index = indexOf(groups, "party_id", call_.integer("traveller_party_id"));
    if (operation == "create") {
        // Points at the group appended next, so that a new group passes through the same code as a
        // changed one.
        index = groups.size();
        groups += QVariantMap{{"party_id", account_.issueID()}};
    } else if (!check(index >= 0, "traveller_party_id", "The group doesn't belong to this account.")) {
        return;
    }

    if (operation == "delete") {
        groups.removeAt(index);
    } else {
        QVariantMap group = groups[index].toMap();
        copy(group, {{"traveller_party_name", "name"}});
        if (names("traveller_party_rooms"))
            group["rooms"] = call_.integer("traveller_party_rooms");
        if (names("traveller_party_members")) {
            // The first element is the number of adults and the rest are the children's birthdays:
            // 2, 2015-04-01 means two adults and one child. An empty list gives 0 adults, which is
            // refused below.
            const QStringList members = call_.list("traveller_party_members");
            group.insert({{"adults", members.value(0).toInt()}, {"children_birthdays", members.mid(1)}});
        }
        // These checks look at the merged group and not at the arguments. Changing only the name
        // therefore keeps the stored rooms and members, while a new group has to bring all three.
        check(!group["name"].toString().trimmed().isEmpty(), "traveller_party_name", "The group needs a name.");
        check(group["adults"].toInt() > 0, "traveller_party_members", "The group needs an adult.");
        check(group["rooms"].toInt() > 0, "traveller_party_rooms", "The group needs a room.");
        groups[index] = group;
    }
    account_.profile["traveller_party"] = groups;
}

} // namespace

static QVariant updateProfile(const ServerCall &call, World &world)
{
    const std::optional<Account> account = accountOf(call, world);
    if (!account)
        return invalidTokenFault(call);
    if (!call.has("fields"))
        return accountFault(AccountFault::InvalidArgument, call, "fields is missing");
    Accounts accounts(world);
    const ProfileUpdate update(call, accounts, *account);
    if (!update.errors().isEmpty()) {
        // The first error supplies the message of the fault; the full list goes along for the
        // separate fields.
        QVariantMap fault = accountFault(AccountFault::InvalidArgument, call,
                                         update.errors().first().toMap().value("message").toString());
        fault.insert("errors", update.errors());
        return fault;
    }
    accounts.save(update.account());
    return QVariantMap{{"status", "success"}, {"profile", profileResponse(update.account(), call, world)}};
}
SERVER_METHOD("mobile.updateProfile", updateProfile);
