/*
 * Tests the editor of the user profile against the servers under test: what counts as a change,
 * what a save stores, and what becomes of changes when responses are late or lost or the account
 * changes. Completions made by record() append to one list, and nextResult() waits for the oldest
 * entry and removes it, so a test has to take its results in the order of its requests. The tests
 * compare two states of the editor: profile() is the stored one, and edited() includes what hasn't
 * been saved.
 */
#include "Core/Account/Editing/RZUserProfileData.h"
#include "Core/Account/RZUserProfileService.h"
#include "Core/DataModel/References/CreditCardType.h"
#include "Core/DataModel/Search/RZMutableSavedGroupInfo.h"
#include "Core/Networking/ServersUnderTest.h"
#include "Platform/Foundation/Calendar.h"

namespace {

class ProfileEditorTests : public ServersUnderTest
{
protected:
    ProfileEditorTests() { signIn("member@example.com"); }

    // Also changes the account in the middle of a test. The editor is fetched again each time,
    // since one that belongs to the former account only reports errors.
    void signIn(const QString &email)
    {
        RZUserProfileService::instance().loginWithEmail(email, demoPassword(), record());
        EXPECT_FALSE(nextResult());
        editor = userProfileEditor();
    }
    RZUserProfileData::Completion record()
    {
        // Refers to the fixture, so the response has to arrive before the test ends.
        return [this](const Error &error) { results.push_back(error); };
    }
    Error nextResult()
    {
        // A missing response becomes an error of its own, so a test that expects success fails
        // instead of waiting forever.
        if (!waitFor([this] { return !results.empty(); }))
            return {"timeout", 1};
        return results.takeFirst();
    }
    void setCity(const QString &city)
    {
        editor->edit([&](RZUserProfile &profile) { profile.city = city; });
    }

    static std::shared_ptr<CreditCard> newCard()
    {
        const auto card = std::make_shared<CreditCard>();
        card->cardholder = "Mateo Rivera";
        card->number = "4111111111111111";
        card->type = CreditCardTypesCache::instance().forID(CreditCardType::Visa);
        // Counted from today, so that the card is still valid whenever the tests run.
        card->setExpireMonth(4, Calendar::today().year() + 4);
        return card;
    }

    QList<Error> results;
    std::shared_ptr<RZUserProfileData> editor;
};

} // namespace

TEST_F(ProfileEditorTests, WritingStoredValueBackDropsChange)
{
    int changes = 0;
    const Subscription observation = editor->observe("isDirty", [&] { ++changes; });
    setCity("Porto");
    setCity("Braga");
    EXPECT_TRUE(editor->isDirty());
    setCity(editor->profile()->city);
    EXPECT_FALSE(editor->isDirty());
    // Three edits give two notifications: Porto makes the editor dirty, and the stored city makes
    // it clean again. Braga replaces one unsaved value with another, so isDirty stays true and
    // nothing is announced.
    EXPECT_EQ(changes, 2);
    editor->saveChanges(record());
    // Reads the list without waiting, so the completion must have been called before saveChanges()
    // returned.
    EXPECT_EQ(results, QList{Error()}) << "completes without a request";
}

TEST_F(ProfileEditorTests, SavesAndClearsValues)
{
    editor->edit([](RZUserProfile &profile) {
        profile.firstName = "Teo";
        // An empty date has to be stored as cleared, and not be passed over as if it hadn't been
        // edited.
        profile.dateOfBirth = {};
        profile.gender = Gender::Female;
        profile.country = CountryCode("pt");
        profile.smokingPreference = RZUserProfile::Smoking::Smoking;
    });
    editor->setFacility(2, false);
    editor->saveChanges(record());
    ASSERT_FALSE(nextResult());
    const RZUserProfile &stored = *RZUserProfileService::instance().userProfile();
    // Only the first name was edited, so the surname has to survive the save.
    EXPECT_EQ(stored.fullName(), "Teo Ferrer");
    EXPECT_FALSE(stored.dateOfBirth.isValid());
    EXPECT_EQ(stored.gender, Gender::Female);
    EXPECT_EQ(stored.country, CountryCode("pt"));
    EXPECT_EQ(stored.smokingPreference, RZUserProfile::Smoking::Smoking);
    // What is left of the stored facilities after 2 was switched off.
    EXPECT_EQ(stored.preferredFacilities, QSet<qint64>{107});
    EXPECT_FALSE(editor->isDirty());
}

TEST_F(ProfileEditorTests, SavesEachPartOfBothAddresses)
{
    using Profile = RZUserProfile;
    static constexpr QString Profile::*texts[] = {
        &Profile::street,     &Profile::zipCode,       &Profile::city,           &Profile::companyName,
        &Profile::companyVAT, &Profile::companyStreet, &Profile::companyZipCode, &Profile::companyCity,
    };
    // The company's travel tool has its own names for the company's data.
    for (const char *account : {"business@example.com", "administrator@example.com"}) {
        SCOPED_TRACE(account);
        signIn(account);
        editor->edit([](Profile &profile) {
            // The position in the array gives each field a text of its own, from "Text 0" for the
            // street to "Text 7" for the company's city, so two swapped fields would be noticed.
            // The loop variable has to be a reference, as a copy would have no position in the
            // array.
            for (const auto &text : texts)
                profile.*text = "Text " + QString::number(&text - texts);
        });
        const auto wanted = editor->edited();
        editor->saveChanges(record());
        ASSERT_EQ(nextResult(), Error());
        for (const auto &text : texts)
            EXPECT_EQ((*editor->profile()).*text, (*wanted).*text);
    }
}

TEST_F(ProfileEditorTests, KeepsChangesMadeWhileSaving)
{
    const QString original = editor->profile()->city;
    setCity("Porto");
    editor->saveChanges(record());
    // Restores the old city while the request with Porto is under way. Once that is stored, the
    // old city is a new change: profile() has Porto, edited() has the original, and the editor
    // stays dirty.
    setCity(original);
    ASSERT_FALSE(nextResult());
    EXPECT_EQ(editor->profile()->city, "Porto");
    EXPECT_EQ(editor->edited()->city, original);
    EXPECT_TRUE(editor->isDirty());
}

TEST_F(ProfileEditorTests, LateReloadDoesNotUndoSavedChange)
{
    // The response is written at once and delivered late, so it lacks the change.
    injectFault({{"fault", "delay"}, {"amount", 500}, {"calls", "mobile.getProfile"}, {"times", 1}});
    RZUserProfileService::instance().reloadUserProfile(record());
    // The fault applies once, so an empty list shows that the reload has used it. Only then is the
    // city changed, which makes the delayed response older than the change.
    ASSERT_TRUE(waitFor([] { return servers().faults().list().isEmpty(); }));
    setCity("Porto");
    editor->saveChanges(record());
    // Counts the two results instead of taking them one by one, because the reload and the save
    // may finish in either order.
    ASSERT_TRUE(waitFor([this] { return results.size() == 2; }));
    EXPECT_EQ(editor->profile()->city, "Porto");
}

TEST_F(ProfileEditorTests, SecondDeleteOfGroupFailsAndKeepsOtherData)
{
    // Stays unsaved, to show at the end that neither the deletion nor the failure discards other
    // edits.
    setCity("Porto");
    const std::vector<SavedGroup> groups = editor->profile()->savedGroups;
    ASSERT_FALSE(groups.empty());
    editor->deleteGroup(groups.front().partyID, record());
    // Sent without waiting for the first deletion. The results are expected in the order of the
    // calls: success, then an error.
    editor->deleteGroup(groups.front().partyID, record());
    EXPECT_FALSE(nextResult());
    EXPECT_TRUE(nextResult());
    EXPECT_EQ(editor->profile()->savedGroups.size(), groups.size() - 1);
    EXPECT_EQ(editor->edited()->city, "Porto");
}

// First a repetition gets the response, and then only the reloaded profile shows the change.
TEST_F(ProfileEditorTests, MakesEachChangeOnceWhenResponsesAreLost)
{
    for (const int lost : {1, 3}) {
        const std::vector<SavedGroup> groups = editor->profile()->savedGroups;
        const CreditCards cards = editor->profile()->creditCards;
        // Called before each change, so every one of them meets its own one or three lost
        // responses.
        const auto lose = [&] {
            injectFault({{"fault", "truncate"}, {"calls", "mobile.updateProfile"}, {"times", lost}});
        };
        lose();
        editor->addGroupInfo(groups.front().info, record());
        EXPECT_FALSE(nextResult());
        // A change that was carried out again with its repetition would add two groups here.
        EXPECT_EQ(editor->profile()->savedGroups.size(), groups.size() + 1);
        lose();
        RZMutableSavedGroupInfo renamed(groups.front().info);
        renamed.setName(QString("Cousins %1 ").arg(lost));
        editor->setGroupInfo(renamed, groups.front().partyID, record());
        EXPECT_FALSE(nextResult());
        lose();
        editor->removeCreditCard(*cards.front(), record());
        EXPECT_FALSE(nextResult());
        EXPECT_EQ(editor->profile()->creditCards.size(), cards.size() - 1);
        lose();
        editor->addCreditCard(*newCard(), record());
        EXPECT_FALSE(nextResult());
        // One card was removed and one added, so the number is back where it began.
        EXPECT_EQ(editor->profile()->creditCards.size(), cards.size());
        lose();
        // The number makes the city differ between the rounds. With the same city, the second save
        // would have nothing to change and would complete without a request.
        setCity(QString("Porto %1").arg(lost));
        editor->saveChanges(record());
        EXPECT_FALSE(nextResult());
        EXPECT_FALSE(editor->isDirty());
    }
}

TEST_F(ProfileEditorTests, MakesChangesAgainAfterTheyWereUndoneElsewhere)
{
    const auto changeAccount = [](const QVariantMap &profile) {
        return control("changeAccount", {{"email", "member@example.com"}, {"profile", profile}});
    };
    // An empty map changes nothing, so the call serves to read the account as the servers have it.
    const QVariantMap before = changeAccount({});
    const QString phone = editor->profile()->phone;
    // The second round repeats the changes of the first after they were undone on the servers. If
    // they were taken for repetitions of the earlier requests, they would be missing from the
    // account.
    for (int round = 0; round < 2; ++round) {
        injectFault({{"fault", "truncate"}, {"calls", "mobile.updateProfile"}, {"times", 6}});
        editor->edit([](RZUserProfile &profile) { profile.phone = "+442079460000"; });
        editor->saveChanges(record());
        editor->addCreditCard(*newCard(), record());
        EXPECT_FALSE(nextResult());
        EXPECT_FALSE(nextResult());
        const QVariantMap changed = changeAccount({});
        EXPECT_NE(changed["telephone"], before["telephone"]) << round;
        EXPECT_GT(changed["cc_details"].toList().size(), before["cc_details"].toList().size()) << round;

        changeAccount(before);
        RZUserProfileService::instance().reloadUserProfile();
        // The editor has to know the old number again before the next round, as otherwise setting
        // the new one wouldn't count as a change.
        ASSERT_TRUE(waitFor([&] { return editor->profile()->phone == phone; }));
    }
}

TEST_F(ProfileEditorTests, NamesRejectedField)
{
    // Edits a copy, so the profile's own card keeps its valid date.
    const auto card = editor->profile()->creditCards.at(0)->copy();
    card->setExpireMonth(1, 2001);
    editor->updateCreditCard(*card, record());
    const Error error = nextResult();
    EXPECT_EQ(error.code(), int(ProfileEditorError::InvalidFields));
    EXPECT_EQ(error.details()[RZUserProfileEditorInvalidFieldsKey], QStringList{"expirationDate"});
}

TEST_F(ProfileEditorTests, SendsCompanyDataUnderToolNames)
{
    signIn("administrator@example.com");
    editor->edit([](RZUserProfile &profile) { profile.companyName = "Northwind"; });
    editor->saveChanges(record());
    ASSERT_FALSE(nextResult());
    EXPECT_EQ(editor->profile()->companyName, "Northwind");
}

TEST_F(ProfileEditorTests, FailsAfterChangeOfAccount)
{
    // Keeps the editor of the first account alive after signIn() replaces the member.
    const auto old = editor;
    setCity("Porto");
    old->saveChanges(record());
    old->removeEmailAddress({"mateo.new@example.com"}, record());
    RZUserProfileService::instance().logout();
    // Nothing waits here, so logout() itself must have completed both open requests with the
    // error. The exchange empties the list for the check after the next sign-in.
    EXPECT_EQ(std::exchange(results, {}), QList<Error>(2, unknownProfileEditorError()));

    signIn("plain@example.com");
    EXPECT_NE(editor, old);
    old->saveChanges(record());
    EXPECT_EQ(results, QList{unknownProfileEditorError()});
    // The unsaved city of the first account must not turn up in the editor of the second.
    EXPECT_NE(editor->edited()->city, "Porto");
}
