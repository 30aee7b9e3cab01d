#include "Platform/Foundation/Calendar.h"
#include "servers/Methods/Accounts/Accounts.h"
#include "servers/Methods/Reservations/Reservations.h"
#include "servers/Methods/StayArguments.h"
#include "servers/Servers/StandInServers.h"
#include "servers/Servers/Variants.h"
#include "tools/servers/Servers/MethodsUnderTest.h"

#include <QBuffer>
#include <QImage>
#include <QJsonDocument>
#include <QTemporaryDir>

namespace {

QVariantMap callOn(World &world, const QString &method, const QVariantMap &arguments)
{
    // An answer that isn't a map becomes an empty one, so looking up a key in it gives an invalid
    // value.
    return callServerMethod(ServerCall(method, arguments, "https://web"), world).toMap();
}

class AccountMethodsTests : public MethodsUnderTest
{
protected:
    static QVariantMap call(const QString &method, const QVariantMap &arguments)
    {
        return callOn(world(), method, arguments);
    }
    static QVariantMap callAs(qint64 account, const QString &method, QVariantMap arguments = {})
    {
        // Opens a new session for each call, so tests can name an account without keeping its
        // token.
        arguments["auth_token"] = Accounts(world()).openSession(account);
        return call(method, arguments);
    }
    static QVariantMap update(qint64 account, QVariantMap values)
    {
        // "fields" names each value of the update, including the empty ones, which are then left
        // out of the arguments. This is how a field is cleared: {"firstname": "Pia", "city": ""}
        // is sent as fields=city,firstname with firstname=Pia and no city. The keys are joined
        // before "fields" and "return" are inserted, so these two aren't listed.
        values.insert({{"fields", values.keys().join(u',')}, {"return", "include_cc_details,include_email_info"}});
        values.removeIf([](const QVariantMap::iterator &entry) { return entry.value() == QString(""); });
        return callAs(account, "mobile.updateProfile", values);
    }
    // The account's ID, or the fault's code.
    static qint64 login(const QVariantMap &arguments)
    {
        const QVariantMap response = call("mobile.login", arguments);
        // The ID is only a fallback for answers without a "code", so a fault wins.
        return response.value("code", response["profile"].toMap().value("uid")).toLongLong();
    }
};

} // namespace

TEST_F(AccountMethodsTests, LoginChecksEachKindOfCredential)
{
    const QVariantMap oneTime = call("control/issueOneTimePassword", {{"email", "member@example.com"}});
    // The order matters, as the steps change the world. The token "fb-unlinked" is refused with
    // 3022 until it comes with the right password; that links it, and the same token alone then
    // signs in. "fb-new" creates an account, which gets the ID after the last demo account. A
    // forged token doesn't use up the one-time password, but the first proper login does, so
    // repeating it gives 3004.
    const std::pair<QVariantMap, qint64> steps[] = {
        {{{"email", "Plain@Example.com"}, {"password", demoPassword()}}, DemoAccount::Plain},
        {{{"email", "plain@example.com"}, {"password", "wrong"}}, 3004},
        {{{"email", "facebook@example.com"}}, 3004},
        {{{"email", "unknown@example.com"}, {"password", demoPassword()}}, 3028},
        {{{"fb_access_token", "fb-only"}}, DemoAccount::FacebookOnly},
        {{{"fb_access_token", "fb-unlinked"}}, 3022},
        {{{"fb_access_token", "fb-unlinked"}, {"password", "wrong"}}, 3004},
        {{{"fb_access_token", "fb-unlinked"}, {"password", demoPassword()}}, DemoAccount::SameEmailAsFacebook},
        {{{"fb_access_token", "fb-unlinked"}}, DemoAccount::SameEmailAsFacebook},
        {{{"fb_access_token", "fb-new"}}, DemoAccount::WeChat + 1},
        {{{"fb_access_token", "forged"}}, 3021},
        {{{"wechat_code", "wechat-user"}}, DemoAccount::WeChat},
        {{{"wechat_code", "forged"}}, 3029},
        {{{"otp_id", oneTime["otp_id"]}, {"otp_token", "forged"}}, 3004},
        {oneTime, DemoAccount::Member},
        {oneTime, 3004},
    };
    for (const auto &[arguments, expected] : steps)
        EXPECT_EQ(login(arguments), expected) << QJsonDocument::fromVariant(arguments).toJson().constData();
}

TEST_F(AccountMethodsTests, RefusesLoginAfterRepeatedFailures)
{
    for (int i = 0; i < 5; ++i)
        EXPECT_EQ(login({{"email", "plain@example.com"}, {"password", "wrong"}}), 3004);
    // Even the right password is refused after five failures. The capitals show that failures are
    // counted per account and not per spelling of the address.
    EXPECT_EQ(login({{"email", "PLAIN@example.com"}, {"password", demoPassword()}}), 1007);
}

TEST_F(AccountMethodsTests, LogoutEndsOneSessionAndRevokingEndsAll)
{
    // Two sessions of the same account, to tell ending one from ending all.
    const QVariantMap phone{{"auth_token", Accounts(world()).openSession(DemoAccount::Plain)}};
    const QVariantMap tablet{{"auth_token", Accounts(world()).openSession(DemoAccount::Plain)}};
    // The status is 1 while the session holds, 3 once a notice is set and 2 after the tokens are
    // revoked.
    const auto status = [](const QVariantMap &device) {
        return call("resvanas.getAppUpdate", device)["auth_token_validation"].toMap().value("status");
    };
    call("mobile.logout", phone);
    EXPECT_EQ(call("mobile.getProfile", phone)["code"], 1009);
    EXPECT_EQ(status(tablet), 1);
    call("control/setAccountNotice", {{"title", "Notice"}, {"message", "Text"}});
    EXPECT_EQ(status(tablet), 3);
    call("control/revokeTokens", {{"email", "plain@example.com"}});
    // The notice is still set, so a revoked token takes precedence over it.
    EXPECT_EQ(status(tablet), 2);
}

TEST_F(AccountMethodsTests, UpdateNamesRejectedFieldAndChangesNothing)
{
    // Each case names the field that the error must blame. The first also has a valid name, which
    // must not be stored when the phone number fails. The others try an address that belongs to
    // another account in different capitals, the deletion of the only address, a card or group
    // that the account doesn't have, and a card number with the wrong type: 2 is accepted for the
    // same number in the next test. Dates in the past are reported as "cc_month", although they
    // are sent as "cc_expiration_date".
    const std::tuple<qint64, QVariantMap, QString> cases[] = {
        {DemoAccount::Plain, {{"firstname", "Changed"}, {"phone", "none"}}, "phone"},
        {DemoAccount::Plain, {{"email_op", "add"}, {"email_address", "MEMBER@example.com"}}, "email_address"},
        {DemoAccount::Plain, {{"email_op", "delete"}, {"email_address", "plain@example.com"}}, "email_address"},
        {DemoAccount::Plain, {{"cc_id", 1}}, "cc_id"},
        {DemoAccount::Plain,
         {{"cc_number", "4111111111111111"},
          {"cc_cardholder", "Pia"},
          {"cc_type", 1},
          {"cc_expiration_date", "2099-03-01"}},
         "cc_type"},
        {DemoAccount::Plain, {{"traveller_party_op", "delete"}, {"traveller_party_id", 3}}, "traveller_party_id"},
        {DemoAccount::Member, {{"cc_id", 1}, {"cc_expiration_date", "2020-01-01"}}, "cc_month"},
        {DemoAccount::Member, {{"cc_id", 6}, {"cc_expiration_date", "2021-08-01"}}, "cc_month"},
        {DemoAccount::Member, {{"cc_id", 1}, {"cc_expiration_date", "2020-01-01"}, {"cc_is_business", 1}}, "cc_month"},
        {DemoAccount::ToolUser, {{"bbtool_city", "Delft"}}, "bbtool_city"},
    };
    for (const auto &[account, values, field] : cases) {
        // A copy, so that the stored profile can be compared with it after the update.
        const QVariantMap before = Accounts(world()).find(account)->profile;
        EXPECT_EQ(update(account, values)["errors"].toList().value(0).toMap().value("field"), field)
            << qPrintable(field);
        EXPECT_EQ(Accounts(world()).find(account)->profile, before);
    }
}

TEST_F(AccountMethodsTests, UpdateStoresValuesCardsAddressesAndGroups)
{
    const qint64 account = DemoAccount::Plain;
    // The number contains brackets, a slash and a no-break space, and the postcode has full-width
    // digits and a minus sign. Both must come back exactly as typed.
    const QString phone = "0049 (0) 176 / 1234\u00A05678", postcode = "１００\u2212０００１";
    update(account,
           {{"firstname", "Pia"}, {"city", ""}, {"smoke_preference", "1"}, {"phone", phone}, {"zip", postcode}});
    update(account,
           {{"cc_number", "4111111111111111"},
            {"cc_cardholder", "Pia"},
            {"cc_type", 2},
            {"cc_expiration_date", "2099-03-01"}});
    // The address is added, its confirmation is requested, and then it is made the primary one.
    // The profile lists the primary address first, so the new one must end up ahead of the old.
    update(account, {{"email_op", "add"}, {"email_address", "pia@example.com"}});
    callAs(account, "mobile.resendConfirmationEmail", {{"email", "pia@example.com"}});
    update(account, {{"email_op", "update"}, {"email_address", "pia@example.com"}, {"email_is_primary", "1"}});
    // The answer to the last update holds the whole profile, so it also shows what the earlier
    // updates stored.
    const QVariantMap profile = update(account,
                                       {{"traveller_party_op", "create"},
                                        {"traveller_party_name", "Us"},
                                        {"traveller_party_members", "2,2015-03-01"},
                                        {"traveller_party_rooms", 1}})["profile"]
                                    .toMap();

    EXPECT_EQ(profile["first_name"], "Pia");
    EXPECT_EQ(profile["city"].toString(), "");
    // The preference is sent as a number and read back as a word: "1" becomes "no".
    EXPECT_EQ(profile["smoke_preference"], "no");
    EXPECT_EQ(profile["telephone"], phone);
    EXPECT_EQ(profile["zipcode"], postcode);
    EXPECT_EQ(profile["email_address"].toStringList(), (QStringList{"pia@example.com", "plain@example.com"}));
    // Only the date in "2,2015-03-01" is a child's birthday; the leading 2 must not show up among
    // them.
    EXPECT_EQ(profile["traveller_party"].toList().value(0).toMap().value("children_birthdays").toStringList(),
              QStringList("2015-03-01"));
    const QVariantMap card = profile["cc_details"].toList().value(0).toMap();
    EXPECT_EQ(card["last_digits"], "1111");
    // An update with a card's ID and no other card values deletes the card, which leaves the list
    // empty.
    EXPECT_EQ(update(account, {{"cc_id", card["cc_id"]}})["profile"].toMap().value("cc_details"), QVariantList());
}

TEST_F(AccountMethodsTests, ExpiredCardCanBecomeBusinessCard)
{
    // The same card and date are refused in UpdateNamesRejectedFieldAndChangesNothing, where the
    // business flag is missing. The flag doesn't excuse every past date, though: card 1 with
    // 2020-01-01 is refused there in spite of it.
    const QVariantMap response =
        update(DemoAccount::Member, {{"cc_id", 6}, {"cc_expiration_date", "2021-08-01"}, {"cc_is_business", 1}});
    EXPECT_EQ(response["status"], "success");
    EXPECT_EQ(Accounts(world()).find(DemoAccount::Member)->card(6)["cc_is_business"], 1);
}

TEST_F(AccountMethodsTests, AvatarUploadTokenWorksOnce)
{
    QBuffer jpeg;
    QImage picture(8, 8, QImage::Format_RGB32);
    picture.fill(Qt::red);
    picture.save(&jpeg, "JPEG");
    const QByteArray token =
        callAs(DemoAccount::Plain, "mobile.userAvatar", {{"action", "get_token_and_upload_url"}})["token"]
            .toByteArray();
    // Two parts, split by the boundary "B" from the header: first the token, then the picture. The
    // empty line in each part ends its headers, and the closing "--B--" ends the body.
    const ServerRequest upload{
        .isPost = true,
        .headers = {{"content-type", "multipart/form-data; boundary=B"}},
        .body = "--B\r\nContent-Disposition: form-data; name=token\r\n\r\n" + token
            + "\r\n--B\r\nContent-Disposition: form-data; name=upload; filename=avatar.jpg\r\n\r\n" + jpeg.data()
            + "\r\n--B--\r\n"};
    const auto send = [](const ServerRequest &request) {
        return serverPath("avatars")(request, ServerCall({}, {}, {}), world());
    };
    QVariantMap status = QJsonDocument::fromJson(send(upload).body).toVariant().toMap();
    // The first upload used up the token, so the same request is now refused.
    EXPECT_EQ(send(upload).status, 403);

    // The answer to the upload is sent back as the arguments of the status call, with just the
    // action added.
    status["action"] = "get_user_avatar_status";
    // Another account can't ask about this upload. Its attempt doesn't advance the upload either,
    // as the owner's first question is still answered with "processing" and the second with "ok".
    EXPECT_TRUE(callAs(DemoAccount::Member, "mobile.userAvatar", status).contains("code"));
    EXPECT_EQ(callAs(DemoAccount::Plain, "mobile.userAvatar", status)["status"], "processing");
    EXPECT_EQ(callAs(DemoAccount::Plain, "mobile.userAvatar", status)["status"], "ok");
    const QVariantMap avatar = callAs(DemoAccount::Plain, "mobile.getProfile")["avatar_details"].toMap();
    // The address for size 128 returns the uploaded bytes unchanged, although the picture is only
    // 8 x 8.
    EXPECT_EQ(send({.path = avatar["urls"].toMap().value("128").toString()}).body, jpeg.data());
}

TEST_F(AccountMethodsTests, FifthStayWithinTwoYearsMakesMember)
{
    const QDateTime start = Calendar::now();
    // Holds the clock still, so that the stays and the times in the loop below are counted from
    // the same moment.
    Calendar::setNow(start);
    const WorldProperty &property = world().city(world().atlas().cities().front()).properties().front();
    // Adds a stay of two nights; entries in values are added to the defaults or replace them.
    const auto add = [&](int daysFromToday, const QVariantMap &values = {}) {
        QVariantMap stay{{"checkin", Calendar::today().addDays(daysFromToday)}, {"nights", 2}};
        stay.insert(values);
        return Reservations(world()).add(DemoAccount::FourStays, property, stay);
    };
    // This stay and the cancelled one lie in the past but must not count, the first because the
    // guest never came.
    add(-10, {{"no_show", true}});
    StoredRecord cancelled = add(-10);
    cancelRooms(cancelled);
    Reservations(world()).save(cancelled);
    // Arrived yesterday for two nights, so the stay ends tomorrow and doesn't count yet.
    add(-1);

    // At the start only the account's own four stays count. A day later the new one has ended,
    // which makes five and a member. Two years after the start the four older stays are out of
    // range; the new one ended a day less than two years ago and is the only one left.
    for (const auto &[time, count] : {std::pair(start, 4), {start.addDays(1), 5}, {start.addYears(2), 1}}) {
        Calendar::setNow(time);
        const QVariantMap profile =
            callAs(DemoAccount::FourStays, "mobile.getProfile", {{"detailed_lumaro_status", 1}});
        EXPECT_EQ(profile["detailed_lumaro_status"].toMap()["resvanas_count"], count);
        EXPECT_EQ(profile["is_lumaro"], int(count == 5)) << count;
        WorldStay stay;
        const QString token = Accounts(world()).openSession(DemoAccount::FourStays);
        // What the guest sees when searching has to agree with the profile: the stay is marked for
        // members only while five stays count.
        setGuest(stay, ServerCall({}, {{"auth_token", token}}, {}), world());
        EXPECT_EQ(stay.isForMember, count == 5) << count;
    }
}

TEST(PersistentWorldTests, KeepsAccountsAndPageURLsAcrossRestartWithoutStoringSecrets)
{
    const QTemporaryDir folder;
    const StandInOptions options{.certificates = folder.path(), .database = folder.filePath("world.sqlite")};
    const QVariantMap credentials{{"email", "new@example.com"}, {"password", "a-new-password"}};
    QString token;
    QVariantMap before;
    {
        // The block ends the first servers before the database is read and opened again below.
        StandInServers servers(options);
        callOn(servers.world(), "mobile.createUserAccount", credentials);
        token = callOn(servers.world(), "mobile.login", credentials)["auth_token"].toString();
        before = servers.description();
    }
    QFile file(options.database);
    // The file is searched as raw bytes, so the check holds for whichever table a value might be
    // stored in.
    ASSERT_TRUE(file.open(QIODevice::ReadOnly));
    const QByteArray stored = file.readAll();
    EXPECT_TRUE(stored.contains("new@example.com"));
    EXPECT_FALSE(stored.contains("a-new-password"));
    // The token isn't in the file as it was issued, and yet the restarted servers accept it below.
    EXPECT_FALSE(stored.contains(token.toLatin1()));

    // The same options, and so the same database and certificate folder, as before the restart.
    StandInServers servers(options);
    for (const char *kept : {"webUrl", "pagesUrl"})
        EXPECT_EQ(servers.description()[kept], before[kept]) << kept;
    EXPECT_EQ(callOn(servers.world(), "mobile.getProfile", {{"auth_token", token}})["email_address"],
              "new@example.com");
    // The address is already taken by the account from before the restart, so creating it again
    // fails.
    EXPECT_EQ(callOn(servers.world(), "mobile.createUserAccount", credentials)["code"], -3);
}

// parseVariants returns an empty string on success and a message otherwise.
TEST(VariantsTests, LaterLinesWinAndMalformedLinesFail)
{
    QMap<QString, int> variants;
    // The second value of "a" replaces the first. Comments may also follow a value, and the spaces
    // around name and value don't count. Zero is a valid variant, while the lines below fail for
    // want of an equals sign, a value, a number that isn't negative or a name.
    EXPECT_EQ(parseVariants({"# comment", "", "a=1", "b = 2 # why", "a=0"}, variants), "");
    EXPECT_EQ(variants, (QMap<QString, int>{{"a", 0}, {"b", 2}}));
    for (const char *line : {"a", "a=", "a=-1", "=1"})
        EXPECT_NE(parseVariants({line}, variants), "") << line;
}
