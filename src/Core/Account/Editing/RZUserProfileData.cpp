#include "Core/Account/Editing/RZUserProfileData.h"

#include "Core/Account/Editing/EditableProperty.h"
#include "Core/Account/ProfileParsing.h"
#include "Core/Account/RZUserProfileService.h"
#include "Core/DataModel/Search/SavedGroupsInProfile.h"
#include "Core/Networking/RPCManager.h"
#include "Platform/Foundation/Fields.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Foundation/Singletons.h"

#include <QScopedValueRollback>

namespace {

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

struct CurrentEditor
{
    std::shared_ptr<RZUserProfileData> editor;
    Subscription sessionEnd;
};

} // namespace

std::shared_ptr<RZUserProfileData> userProfileEditor()
{
    auto &current = singleton<CurrentEditor>();
    if (const auto &profile = RZUserProfileService::instance().userProfile(); profile && !current.editor) {
        current.editor = std::make_shared<RZUserProfileData>(profile);
        // Registered after the editor's own observer, which completes its updates.
        current.sessionEnd = AccountSession::onEnd([&current](auto) { current.editor.reset(); });
    }
    return current.editor;
}

RZUserProfileData::RZUserProfileData(std::shared_ptr<const RZUserProfile> profile)
    : profile_(std::move(profile)), edited_(profile_)
{
    const RZUserProfileService &service = RZUserProfileService::instance();
    profileChanges_ = service.observe("userProfile", [this, &service] {
        if (session_.isCurrent() && service.userProfile())
            setProfile(service.userProfile());
    });
    sessionEnd_ = AccountSession::onEnd([this](auto) {
        request_.cancel();
        for (const Update &update : std::exchange(updates_, {}))
            update.completion(unknownProfileEditorError());
    });
}

const Fields &RZUserProfileData::fields() const
{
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
    apply(profile_, *profile_, *profile_);
    NotificationCenter::post(RZUserProfileEditorChanged, this);
}

void RZUserProfileData::setProfile(const std::shared_ptr<const RZUserProfile> &profile)
{
    // After a save, only what changed since it was sent is pending; the server may have normalised the rest.
    const auto base = isStoringResponse_ && beingSaved_ ? beingSaved_ : profile_;
    apply(profile, *edited_, *base);
    NotificationCenter::post(RZUserProfileEditorChanged, this);
}

void RZUserProfileData::apply(std::shared_ptr<const RZUserProfile> profile, const RZUserProfile &changed,
                              const RZUserProfile &base)
{
    auto edited = std::make_shared<RZUserProfile>(*profile);
    bool isDirty = false;
    std::vector<std::string_view> changedKeys;
    for (const EditableProperty &property : EditableProperty::all()) {
        if (property.differs(changed, base))
            property.copy(changed, *edited);
        isDirty |= property.differs(*edited, *profile);
        if (property.differs(*edited, *edited_))
            changedKeys.push_back(property.key);
    }
    if (isDirty != isDirty_)
        changedKeys.push_back("isDirty");
    if (profile != profile_)
        changedKeys.push_back("profile");
    if (!changedKeys.empty())
        changedKeys.push_back("edited");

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
        if (property.differs(*edited_, *profile_))
            arguments.insert(property.argumentFor(*profile_), property.encode(*edited_));
    }
    return arguments;
}

void RZUserProfileData::saveChanges(Completion completion)
{
    const auto arguments = [this] {
        beingSaved_ = edited_;
        return pendingArguments();
    };
    enqueue({arguments, profileErrorArguments(*profile_), std::move(completion)});
}

// Cards, email addresses and groups

void RZUserProfileData::addCreditCard(const CreditCard &card, Completion completion)
{
    send({{"cc_cardholder", card.cardholder},
          {"cc_number", card.number},
          {"cc_type", card.typeID()},
          {"cc_expiration_date", expiryOf(card)},
          {"cc_is_business", card.businessCreditCard}},
         cardErrorArguments(), std::move(completion));
}

void RZUserProfileData::removeCreditCard(const CreditCard &card, Completion completion)
{
    send({{"cc_id", card.storedCardId}}, cardErrorArguments(), std::move(completion));
}

void RZUserProfileData::updateCreditCard(const CreditCard &card, Completion completion)
{
    send({{"cc_id", card.storedCardId}, {"cc_expiration_date", expiryOf(card)}}, cardErrorArguments(),
         std::move(completion));
}

void RZUserProfileData::updateBusinessStatusForCreditCard(const CreditCard &card, Completion completion)
{
    send({{"cc_id", card.storedCardId},
          {"cc_expiration_date", expiryOf(card)},
          {"cc_is_business", card.businessCreditCard}},
         cardErrorArguments(), std::move(completion));
}

void RZUserProfileData::addEmailAddress(const RZEmailAddress &address, Completion completion)
{
    send({{"email_op", "add"}, {"email_address", address.email}}, {}, std::move(completion));
}

void RZUserProfileData::updateEmailAddress(const RZEmailAddress &address, Completion completion)
{
    QVariantMap arguments{
        {"email_op", "update"}, {"email_address", address.email}, {"email_is_business", address.business()}};
    if (address.primary())
        arguments["email_is_primary"] = true;
    send(arguments, {}, std::move(completion));
}

void RZUserProfileData::removeEmailAddress(const RZEmailAddress &address, Completion completion)
{
    send({{"email_op", "delete"}, {"email_address", address.email}}, {}, std::move(completion));
}

void RZUserProfileData::addGroupInfo(const RZSavedGroupInfo &group, Completion completion)
{
    send(fieldsToCreate(group), groupErrorArguments(), std::move(completion));
}

void RZUserProfileData::setGroupInfo(const RZSavedGroupInfo &group, qint64 partyID, Completion completion)
{
    sendForGroup(
        partyID, [group](const SavedGroup &stored) { return fieldsToUpdate(stored, group); }, std::move(completion));
}

void RZUserProfileData::deleteGroup(qint64 partyID, Completion completion)
{
    sendForGroup(partyID, fieldsToDelete, std::move(completion));
}

// Sending

void RZUserProfileData::send(const QVariantMap &arguments, ArgumentsByKey errorArguments, Completion completion)
{
    enqueue({[arguments] { return arguments; }, std::move(errorArguments), std::move(completion)});
}

void RZUserProfileData::sendForGroup(qint64 partyID, std::function<QVariantMap(const SavedGroup &)> arguments,
                                     Completion completion)
{
    const auto forStoredGroup = [this, partyID, arguments = std::move(arguments)] {
        const auto group = std::ranges::find(profile_->savedGroups, partyID, &SavedGroup::partyID);
        return group == profile_->savedGroups.end() ? std::nullopt : std::optional(arguments(*group));
    };
    enqueue({forStoredGroup, groupErrorArguments(), std::move(completion)});
}

void RZUserProfileData::enqueue(Update update)
{
    if (!update.completion)
        update.completion = [](const Error &) {};
    updates_.push_back(std::move(update));
    sendNext();
}

void RZUserProfileData::sendNext()
{
    if (updates_.empty() || request_ || isStoringResponse_)
        return;
    std::optional<QVariantMap> arguments = session_.isCurrent() ? updates_.front().arguments() : std::nullopt;
    if (!arguments || arguments->isEmpty())
        return finish(arguments ? Error() : unknownProfileEditorError());

    // The client drops empty values, so the server clears what "fields" names without a value.
    const RZUserProfileService &service = RZUserProfileService::instance();
    arguments->insert({{"fields", arguments->keys().join(',')},
                       {"auth_token", service.authToken()},
                       {"return", service.dataFieldsToRequest().join(',')}});
    request_ = RPCManager::call(
        "mobile.updateProfile", {}, *arguments,
        [this](const QVariant &response) {
            const auto self = shared_from_this(); // an observer may sign out
            const Error error = storeResponse(response.toMap());
            if (!updates_.empty())
                finish(error);
        },
        [this](const Error &error) { finish(profileEditorErrorFor(error, updates_.front().errorArguments)); });
}

Error RZUserProfileData::storeResponse(const QVariantMap &response)
{
    const QScopedValueRollback storing(isStoringResponse_, true);
    const bool isStored = response["status"] == "success"
        && RZUserProfileService::instance().updateUserProfile(
            userProfileFrom_GetProfileCall(response["profile"].toMap()), false);
    return isStored ? Error() : unknownProfileEditorError();
}

void RZUserProfileData::finish(const Error &error)
{
    const auto self = shared_from_this(); // the completion may release the editor
    const Completion completion = std::move(updates_.front().completion);
    updates_.pop_front();
    beingSaved_.reset();
    completion(error);
    sendNext();
}
