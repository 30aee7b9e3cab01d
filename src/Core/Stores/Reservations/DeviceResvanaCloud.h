#pragma once

#include "Core/Stores/Reservations/ResvanaCloudBase.h"
#include "Core/Support/Identity/AccountSession.h"

// The reservations that this device knows by number and PIN, independent of any account.
class DeviceResvanaCloud : public ResvanaCloudBase
{
public:
    DeviceResvanaCloud(std::shared_ptr<HotelCloud> hotelCloud, Callbacks callbacks);

    // Downloads all of them again, or those that `others` doesn't hold. What the response lacks is kept.
    void refreshResvanas(ResvanasCompletion completion, const ResvanasByNumber &others = {});
    void removeResvana(const QString &number, ResvanasCompletion completion);
    void replaceResvanaIfPresentWithRefreshedResvana(const std::shared_ptr<RZCompletedResvana> &resvana);
    void replaceWithCopiesFrom(const ResvanasByNumber &others);
    void migrateLegacyResvanas(const QString &domain, const QString &key) { persistence_.migrateFrom(domain, key); }

    // A reservation is linked to one account only, the first that signs in. After a refusal it isn't asked for again.
    enum class Link { NotAsked, Asked, InAccount };
    static Link linkOf(const QString &number);
    static void setLink(const QStringList &numbers, Link link);
    // Call before adding one that only the current user's account may get or, if no user is signed in, only the
    // account of its email address. Without effect if the device has it already.
    void willAddForUser(const QString &number) const;
    // Call when its number and PIN have been entered. If the device had it already, from a link or for another user, or
    // an account was asked to take it, the current user's account can be asked now.
    static void didAddForUser(const QString &number);
    // Call it when the user's account has them. Those that were made with one of its email addresses then count as
    // added for the user, who finds them there after the next sign-in.
    void setInAccount(const QStringList &numbers) const;
    // Whether the current user's account can be asked to take it. One that another user or a guest's link added must
    // have been made with one of the account's email addresses.
    static bool mayAskToLink(const RZCompletedResvana &resvana);
    // Call it when the device no longer has them. If they are added again, nothing is known of them.
    static void forget(const QStringList &numbers);
    // Of those that were added for the user, removes the ones that are in their account. The others stay on the device,
    // but no other account gets them. What others made or added while signed out stays as it is.
    void sessionEnded(AccountSession::End reason);
};
