#pragma once

#include "Core/Account/Editing/ProfileEditorError.h"
#include "Core/DataModel/Profile/RZUserProfile.h"
#include "Core/Support/Identity/AccountSession.h"
#include "Platform/Foundation/RequestHandle.h"

#include <deque>

// Posted by the editor after it has switched to another stored profile or reverted changes.
inline const QString RZUserProfileEditorChanged = QStringLiteral("RZUserProfileEditorChanged");

// Edits the signed-in user's profile. Changes of values are pending until saved; cards, email addresses and groups are
// sent at once. Updates go out one at a time, and each completion runs exactly once. An update is made once, although
// its response can be lost. While the user's session has expired, changes stay pending and operations fail without
// being sent.
//
// "isDirty", "profile", "edited" and the keys of EditableProperty::all() are observable. Main thread only.
class RZUserProfileData : public Object
{
public:
    using Completion = std::function<void(const Error &)>;

    // Use userProfileEditor().
    explicit RZUserProfileData(std::shared_ptr<const RZUserProfile> profile);
    const Fields &fields() const override;

    // As the server has it.
    const std::shared_ptr<const RZUserProfile> &profile() const { return profile_; }
    // With the pending changes.
    const std::shared_ptr<const RZUserProfile> &edited() const { return edited_; }
    bool isDirty() const { return isDirty_; }
    // Whether its user isn't signed in any more.
    bool isSignedOut() const { return !session_.isCurrent(); }

    // editor->edit([](RZUserProfile &profile) { profile.city = "Porto"; }). Only editable properties are taken.
    void edit(const std::function<void(RZUserProfile &)> &change);
    void setFacility(qint64 facility, bool isPreferred);
    void revertChanges();
    // Changes made while the request runs stay pending.
    void saveChanges(Completion completion = {});

    void addCreditCard(const CreditCard &card, Completion completion);
    void removeCreditCard(const CreditCard &card, Completion completion);
    void updateCreditCard(const CreditCard &card, Completion completion);
    void updateBusinessStatusForCreditCard(const CreditCard &card, Completion completion);

    void addEmailAddress(const RZEmailAddress &address, Completion completion);
    void updateEmailAddress(const RZEmailAddress &address, Completion completion);
    void removeEmailAddress(const RZEmailAddress &address, Completion completion);

    // By party ID, since a reload can reorder the groups. They fail if the group no longer exists.
    void addGroupInfo(const RZSavedGroupInfo &group, Completion completion);
    void setGroupInfo(const RZSavedGroupInfo &group, qint64 partyID, Completion completion);
    void deleteGroup(qint64 partyID, Completion completion);

private:
    // Whether the server has made a change, as far as the reloaded profile shows.
    using IsMade = std::function<bool(const RZUserProfile &before, const RZUserProfile &now)>;
    struct Update
    {
        // Called when it is this update's turn. std::nullopt fails it.
        std::function<std::optional<QVariantMap>()> arguments;
        ArgumentsByKey errorArguments;
        IsMade isMade;
        Completion completion;
    };

    void setProfile(const std::shared_ptr<const RZUserProfile> &profile);
    // Shows `profile` with the editable values in which `changed` differs from `base`.
    void apply(std::shared_ptr<const RZUserProfile> profile, const RZUserProfile &changed, const RZUserProfile &base);
    QVariantMap pendingArguments() const;

    void send(const QVariantMap &arguments, ArgumentsByKey errorArguments, IsMade isMade, Completion completion);
    void sendForGroup(qint64 partyID, std::function<QVariantMap(const SavedGroup &)> arguments, IsMade isMade,
                      Completion completion);
    void enqueue(Update update);
    void sendNext();
    void failed(const Error &error);
    Error storeResponse(const QVariantMap &response);
    void finish(const Error &error);

    AccountSession session_ = AccountSession::current();
    std::shared_ptr<const RZUserProfile> profile_, edited_;
    bool isDirty_ = false;

    std::deque<Update> updates_; // the first one is running
    RequestHandle request_;
    std::shared_ptr<const RZUserProfile> beingSaved_; // the edited profile at the start of a running save
    bool isStoringResponse_ = false;
    bool isReadingBack_ = false;
    Subscription profileChanges_, sessionEnd_;
};

// The same editor until the user signs out, also after an expired session. Null while there is no profile.
std::shared_ptr<RZUserProfileData> userProfileEditor();
