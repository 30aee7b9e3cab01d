/*
 * Holds the stored profile together with an edited copy, and sends changes to the server through a
 * queue. Each operation becomes an Update; sendNext() starts the first one, and its response is
 * stored in the profile service, whose observer brings the new profile back through setProfile().
 * finish() then removes the update, runs its completion and starts the next. If no answer arrives,
 * the profile is reloaded and the update's isMade decides between success and failure. The end of
 * the session fails whatever is still queued.
 */
#include "Core/Account/Editing/RZUserProfileData.h"

#include "Core/Account/Editing/EditableProperty.h"
#include "Core/Account/ProfileParsing.h"
#include "Core/Account/RZUserProfileService.h"
#include "Core/DataModel/Search/SavedGroupsInProfile.h"
#include "Core/Networking/Changes/SendChange.h"
#include "Platform/Foundation/Fields.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Foundation/Singletons.h"

#include <QScopedValueRollback>

namespace {

// Depends on the profile, because users of the company tool send other argument names. The four
// extra entries aren't editable properties, but an error can name them as well.
ArgumentsByKey profileErrorArguments(const RZUserProfile &profile)
{
    ArgumentsByKey arguments;
    for (const EditableProperty &property : EditableProperty::all())
        arguments.emplace_back(QString::fromLatin1(property.key), property.argumentFor(profile));
    arguments.insert(arguments.end(),
                     {{"isBusinessToolUser", "is_user"},
                      {"isBusinessToolAdmin", "is_admin"},
                      {"companyId", "company_id"},
                      {"savedGroups", "saved_groups"}});
    return arguments;
}

ArgumentsByKey cardErrorArguments()
{
    return {{"cardholder", "cc_cardholder"},
            {"number", "cc_number"},
            {"type", "cc_type"},
            {"expirationDate", "cc_month"},
            {"businessCreditCard", "cc_is_business"}};
}

ArgumentsByKey groupErrorArguments()
{
    ArgumentsByKey arguments;
    for (const char *key : {"name", "adultsCount", "childrenCount", "birthdaysOfChildren", "roomsCount"})
        arguments.emplace_back(key, profileFieldForKey(key));
    return arguments;
}

QString expiryOf(const CreditCard &card)
{
    return card.expirationDate.toString(Qt::ISODate);
}

std::shared_ptr<const CreditCard> storedCard(const RZUserProfile &profile, const QString &id)
{
    const auto found =
        std::ranges::find_if(profile.creditCards, [&](const auto &card) { return card->storedCardId == id; });
    return found == profile.creditCards.end() ? nullptr : *found;
}

bool hasGroup(const RZUserProfile &profile, qint64 partyID)
{
    return std::ranges::find(profile.savedGroups, partyID, &SavedGroup::partyID) != profile.savedGroups.end();
}

bool hasAddress(const RZUserProfile &profile, const QString &email)
{
    return std::ranges::find(profile.emailAddresses, email, &RZEmailAddress::email) != profile.emailAddresses.end();
}

// Keeps the shared editor alive between calls of userProfileEditor(), with the subscription that
// releases it when the user changes.
struct CurrentEditor
{
    std::shared_ptr<RZUserProfileData> editor;
    Subscription userChange;
};

} // namespace

std::shared_ptr<RZUserProfileData> userProfileEditor()
{
    auto &current = singleton<CurrentEditor>();
    const auto &profile = RZUserProfileService::instance().userProfile();
    if (!profile)
        return nullptr;
    // Compares user IDs, not profile objects: a reload makes a new object for the same user, and
    // replacing the editor then would lose the pending changes.
    if (!current.editor || current.editor->profile()->userId != profile->userId) {
        current.editor = std::make_shared<RZUserProfileData>(profile);
        // Registered after the editor's own observer, which completes its updates.
        current.userChange = AccountSession::onUserChange([&current] { current.editor.reset(); });
    }
    return current.editor;
}

// Both pointers start at the same object, so nothing is pending. profile_ is declared before
// edited_ and is therefore set when edited_ copies it.
RZUserProfileData::RZUserProfileData(std::shared_ptr<const RZUserProfile> profile)
    : profile_(std::move(profile)), edited_(profile_)
{
    const RZUserProfileService &service = RZUserProfileService::instance();
    profileChanges_ = service.observe("userProfile", [this, &service] {
        const auto &profile = service.userProfile();
        if (!profile || profile->userId != profile_->userId)
            return;
        // A new profile of the same user can follow a new sign-in after an expired session. Taking
        // the current session lets this editor send again.
        session_ = AccountSession::current();
        setProfile(profile);
    });
    sessionEnd_ = AccountSession::onEnd([this](auto) {
        request_.cancel();
        isReadingBack_ = false;
        // The queue is emptied before the completions run, so an update that one of them adds
        // isn't failed by this loop.
        for (const Update &update : std::exchange(updates_, {}))
            update.completion(unknownProfileEditorError());
    });
}

const Fields &RZUserProfileData::fields() const
{
    // Shared by all editors, since the keys are the same for each. The editor that asks first
    // builds it.
    static const Fields table = [this] {
        std::vector<Field> own{derived("isDirty", &RZUserProfileData::isDirty), observable("profile"),
                               observable("edited")};
        for (const EditableProperty &property : EditableProperty::all())
            own.push_back(observable(property.key));
        return Object::fields().with(std::move(own));
    }();
    return table;
}

// Pending changes

void RZUserProfileData::edit(const std::function<void(RZUserProfile &)> &change)
{
    RZUserProfile changed = *edited_;
    change(changed);
    // With the stored profile as the base, setting a value back ends its pending change: "Lisbon"
    // edited to "Porto" and then to "Lisbon" again is not dirty.
    apply(profile_, changed, *profile_);
}

void RZUserProfileData::setFacility(qint64 facility, bool isPreferred)
{
    edit([=](RZUserProfile &profile) {
        if (isPreferred)
            profile.preferredFacilities.insert(facility);
        else
            profile.preferredFacilities.remove(facility);
    });
}

void RZUserProfileData::revertChanges()
{
    if (!isDirty_)
        return;
    // Comparing the stored profile with itself finds no differences, so the edited copy becomes
    // equal to it.
    apply(profile_, *profile_, *profile_);
    NotificationCenter::post(RZUserProfileEditorChanged, this);
}

void RZUserProfileData::setProfile(const std::shared_ptr<const RZUserProfile> &profile)
{
    // After a save, only what changed since it was sent is pending; the server may have normalised the rest.
    const auto base = isStoringResponse_ && beingSaved_ ? beingSaved_ : profile_;
    // If "porto" was sent as the city and the server returns "Porto", the city equals the base and
    // takes the server's form. A phone number edited meanwhile differs from the base and stays
    // pending. In other reloads the base is the old stored profile, so all pending edits are
    // carried over.
    apply(profile, *edited_, *base);
    NotificationCenter::post(RZUserProfileEditorChanged, this);
}

void RZUserProfileData::apply(std::shared_ptr<const RZUserProfile> profile, const RZUserProfile &changed,
                              const RZUserProfile &base)
{
    // Starts from the new profile, so values that weren't changed, and those that can't be edited,
    // come from there.
    auto edited = std::make_shared<RZUserProfile>(*profile);
    bool isDirty = false;
    std::vector<std::string_view> changedKeys;
    for (const EditableProperty &property : EditableProperty::all()) {
        if (property.differs(changed, base))
            property.copy(changed, *edited);
        isDirty |= property.differs(*edited, *profile);
        // Compares with the copy shown until now, so a key's observers are told only if the value
        // they see changes.
        if (property.differs(*edited, *edited_))
            changedKeys.push_back(property.key);
    }
    if (isDirty != isDirty_)
        changedKeys.push_back("isDirty");
    if (profile != profile_)
        changedKeys.push_back("profile");
    if (!changedKeys.empty())
        changedKeys.push_back("edited");

    // All keys are announced before the first member is assigned, and reported after the last, so
    // an observer doesn't see a mix of old and new state.
    for (const std::string_view key : changedKeys)
        willChange(key);
    profile_ = std::move(profile);
    edited_ = std::move(edited);
    isDirty_ = isDirty;
    for (const std::string_view key : changedKeys)
        didChange(key);
}

QVariantMap RZUserProfileData::pendingArguments() const
{
    QVariantMap arguments;
    for (const EditableProperty &property : EditableProperty::all()) {
        // The argument name comes from the stored profile and the value from the edited one.
        // Without differences the map stays empty, which sendNext() treats as a success that needs
        // no call.
        if (property.differs(*edited_, *profile_))
            arguments.insert(property.argumentFor(*profile_), property.encode(*edited_));
    }
    return arguments;
}

void RZUserProfileData::saveChanges(Completion completion)
{
    // Runs when the save's turn comes, so edits made while it waited are sent too. beingSaved_ is
    // taken at the same moment, because setProfile() needs exactly what was sent.
    const auto arguments = [this] {
        beingSaved_ = edited_;
        return pendingArguments();
    };
    // Needs neither profile: by then setProfile() has taken over the reloaded one, so nothing
    // pending means that the server has the values.
    const auto isMade = [this](const RZUserProfile &, const RZUserProfile &) { return pendingArguments().isEmpty(); };
    enqueue({arguments, profileErrorArguments(*profile_), isMade, std::move(completion)});
}

// Cards, email addresses and groups

void RZUserProfileData::addCreditCard(const CreditCard &card, Completion completion)
{
    send(
        {{"cc_cardholder", card.cardholder},
         {"cc_number", card.number},
         {"cc_type", card.typeID()},
         {"cc_expiration_date", expiryOf(card)},
         {"cc_is_business", card.businessCreditCard}},
        cardErrorArguments(),
        [](const RZUserProfile &before, const RZUserProfile &now) {
            // A new card's stored ID isn't known here, so a longer list counts as proof: two cards
            // before, three now.
            return now.creditCards.size() > before.creditCards.size();
        },
        std::move(completion));
}

void RZUserProfileData::removeCreditCard(const CreditCard &card, Completion completion)
{
    // The ID is copied into the lambda, which can run long after the caller's card is gone.
    send(
        {{"cc_id", card.storedCardId}}, cardErrorArguments(),
        [id = card.storedCardId](const auto &, const RZUserProfile &now) { return !storedCard(now, id); },
        std::move(completion));
}

// The check for both kinds of card update. It holds copies of the values and fails if the card has
// disappeared.
static auto hasCardLike(const CreditCard &card)
{
    return [id = card.storedCardId, expiry = card.expirationDate,
            business = card.businessCreditCard](const RZUserProfile &, const RZUserProfile &now) {
        const auto stored = storedCard(now, id);
        return stored && stored->expirationDate == expiry && stored->businessCreditCard == business;
    };
}

void RZUserProfileData::updateCreditCard(const CreditCard &card, Completion completion)
{
    send({{"cc_id", card.storedCardId}, {"cc_expiration_date", expiryOf(card)}}, cardErrorArguments(),
         hasCardLike(card), std::move(completion));
}

void RZUserProfileData::updateBusinessStatusForCreditCard(const CreditCard &card, Completion completion)
{
    send({{"cc_id", card.storedCardId},
          {"cc_expiration_date", expiryOf(card)},
          {"cc_is_business", card.businessCreditCard}},
         cardErrorArguments(), hasCardLike(card), std::move(completion));
}

void RZUserProfileData::addEmailAddress(const RZEmailAddress &address, Completion completion)
{
    send(
        {{"email_op", "add"}, {"email_address", address.email}}, {},
        [email = address.email](const auto &, const RZUserProfile &now) { return hasAddress(now, email); },
        std::move(completion));
}

void RZUserProfileData::updateEmailAddress(const RZEmailAddress &address, Completion completion)
{
    QVariantMap arguments{
        {"email_op", "update"}, {"email_address", address.email}, {"email_is_business", address.business()}};
    // Sent only when true, so an update can make an address the primary one but doesn't ask to
    // take that away.
    if (address.primary())
        arguments["email_is_primary"] = true;
    send(
        arguments, {},
        [address](const auto &, const RZUserProfile &now) {
            // Compares the whole address, since finding the email alone wouldn't show that its
            // other values were changed.
            return std::ranges::find(now.emailAddresses, address) != now.emailAddresses.end();
        },
        std::move(completion));
}

void RZUserProfileData::removeEmailAddress(const RZEmailAddress &address, Completion completion)
{
    send(
        {{"email_op", "delete"}, {"email_address", address.email}}, {},
        [email = address.email](const auto &, const RZUserProfile &now) { return !hasAddress(now, email); },
        std::move(completion));
}

void RZUserProfileData::addGroupInfo(const RZSavedGroupInfo &group, Completion completion)
{
    send(
        fieldsToCreate(group), groupErrorArguments(),
        [](const RZUserProfile &before, const RZUserProfile &now) {
            // As with cards, the new group's ID isn't known, so the count has to grow.
            return now.savedGroups.size() > before.savedGroups.size();
        },
        std::move(completion));
}

void RZUserProfileData::setGroupInfo(const RZSavedGroupInfo &group, qint64 partyID, Completion completion)
{
    // Worked out against the group as stored when the update's turn comes, so the result of
    // earlier updates is taken into account. If no fields result, the update succeeds without a
    // call.
    const auto changes = [group](const SavedGroup &stored) { return fieldsToUpdate(stored, group); };
    const auto isMade = [=](const RZUserProfile &, const RZUserProfile &now) {
        return std::ranges::any_of(
            now.savedGroups, [&](const SavedGroup &each) { return each.partyID == partyID && each.info == group; });
    };
    sendForGroup(partyID, changes, isMade, std::move(completion));
}

void RZUserProfileData::deleteGroup(qint64 partyID, Completion completion)
{
    sendForGroup(
        partyID, fieldsToDelete, [=](const auto &, const RZUserProfile &now) { return !hasGroup(now, partyID); },
        std::move(completion));
}

// Sending

void RZUserProfileData::send(const QVariantMap &arguments, ArgumentsByKey errorArguments, IsMade isMade,
                             Completion completion)
{
    // These arguments are fixed when the operation is called, unlike those of a save or of a
    // change to a stored group.
    enqueue({[arguments] { return arguments; }, std::move(errorArguments), std::move(isMade), std::move(completion)});
}

void RZUserProfileData::sendForGroup(qint64 partyID, std::function<QVariantMap(const SavedGroup &)> arguments,
                                     IsMade isMade, Completion completion)
{
    // Looks the group up when its turn comes. If group 7 is deleted and then changed, the first
    // response removes it from the profile, and the second update gets std::nullopt and fails
    // without being sent.
    const auto forStoredGroup = [this, partyID, arguments = std::move(arguments)] {
        const auto group = std::ranges::find(profile_->savedGroups, partyID, &SavedGroup::partyID);
        return group == profile_->savedGroups.end() ? std::nullopt : std::optional(arguments(*group));
    };
    enqueue({forStoredGroup, groupErrorArguments(), std::move(isMade), std::move(completion)});
}

void RZUserProfileData::enqueue(Update update)
{
    // Calling an empty std::function throws, so a missing completion is replaced here and finish()
    // needn't check.
    if (!update.completion)
        update.completion = [](const Error &) {};
    updates_.push_back(std::move(update));
    sendNext();
}

void RZUserProfileData::sendNext()
{
    // Only one update may be under way. The flags cover the times when a response is being stored
    // or the profile read back, in which observers can add updates; finish() calls this again
    // afterwards.
    if (updates_.empty() || request_ || isStoringResponse_ || isReadingBack_)
        return;
    std::optional<QVariantMap> arguments = session_.isCurrent() ? updates_.front().arguments() : std::nullopt;
    // An expired session or a missing group fails the update, while an empty map means there is
    // nothing to change and counts as success. finish() goes on with the queue in both cases.
    if (!arguments || arguments->isEmpty())
        return finish(arguments ? Error() : unknownProfileEditorError());

    // The client drops empty values, so the server clears what "fields" names without a value.
    const RZUserProfileService &service = RZUserProfileService::instance();
    // The keys are joined before the other entries are inserted, so "fields" names just the
    // update's own arguments, such as "cc_expiration_date,cc_id".
    arguments->insert({{"fields", arguments->keys().join(',')},
                       {"auth_token", service.authToken()},
                       {"return", service.dataFieldsToRequest().join(',')}});
    const auto received = [this](const QVariant &response) {
        const auto self = shared_from_this(); // an observer may sign out
        const Error error = storeResponse(response.toMap());
        // If an observer ended the session while the response was stored, the queue has been
        // emptied and this completion has already run. Calling finish() would then read the front
        // of an empty queue.
        if (!updates_.empty())
            finish(error);
    };
    request_ = sendChange([=, this, arguments = *arguments](const QString &id, const AnsweredChange &answered) {
        QVariantMap identified = arguments;
        identified.insert("change_id", id);
        return RPCManager::call(
            "mobile.updateProfile", {}, identified,
            [=](const QVariant &response) { answered({}, [=] { received(response); }); },
            [=, this](const Error &error) { answered(error, [=, this] { failed(error); }); });
    });
}

void RZUserProfileData::failed(const Error &error)
{
    // An answered error is final, so its named fields can be reported at once.
    if (!isUnanswered(error))
        return finish(profileEditorErrorFor(error, updates_.front().errorArguments));
    // The update may have been made all the same.
    isReadingBack_ = true;
    // Holds on to the profile from before the reload, because profile_ is replaced by it and
    // checks such as "one more card" need both.
    const auto compare = [this, error, before = profile_](const Error &) {
        // Cleared before finish(), whose call of sendNext() would otherwise return without
        // starting the next update.
        isReadingBack_ = false;
        const Update &update = updates_.front();
        // If the profile doesn't show the change, the update's own error is reported. The reload's
        // error is ignored: after a failed reload the profile is simply compared as it is.
        finish(update.isMade(*before, *profile_) ? Error() : profileEditorErrorFor(error, update.errorArguments));
    };
    RZUserProfileService::instance().reloadUserProfileKeepingPassword(session_.guard(guarded(this, compare)));
}

Error RZUserProfileData::storeResponse(const QVariantMap &response)
{
    // updateUserProfile() can reach setProfile() through the observer, which uses this flag to
    // tell a save's response from an ordinary reload. The flag is reset on return, before finish()
    // tries to send the next update.
    const QScopedValueRollback storing(isStoringResponse_, true);
    // The profile is read and stored only if the status is "success"; the service can still refuse
    // it, which fails the update too.
    const bool isStored = response["status"] == "success"
        && RZUserProfileService::instance().updateUserProfile(
            userProfileFrom_GetProfileCall(response["profile"].toMap()), false);
    return isStored ? Error() : unknownProfileEditorError();
}

void RZUserProfileData::finish(const Error &error)
{
    const auto self = shared_from_this(); // the completion may release the editor
    const Completion completion = std::move(updates_.front().completion);
    // The update is removed and beingSaved_ cleared before the completion runs, since that may
    // start another save at once, which sets beingSaved_ anew. The sendNext() below then finds a
    // request running and does nothing.
    updates_.pop_front();
    beingSaved_.reset();
    completion(error);
    sendNext();
}
