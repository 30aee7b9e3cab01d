#pragma once

#include "Core/DataModel/Hotel/UserData/ReservedHotels.h"
#include "Core/Stores/Reservations/AccountResvanaCloud.h"
#include "Core/Stores/Reservations/DeviceResvanaCloud.h"

// The sender of these and of ResvanaCloudResvanasUpdatedNotification is the store. It also posts the latter when the
// day or the display currency changes.
inline const QString ResvanaCloudRefreshingResvanasChangedNotification =
    QStringLiteral("ResvanaCloudRefreshingResvanasChangedNotification");
inline const QString ResvanaCloudDownloadingMoreResvanasChangedNotification =
    QStringLiteral("ResvanaCloudDownloadingMoreResvanasChangedNotification");

// The application's reservation store: the device's and the account's reservations as one set. Each call goes to the
// store that fits the sign-in state. Completions are optional. Main thread only.
class AggregateResvanaCloud : public Object
{
public:
    // The reservation is null after a failure.
    using ResvanaCompletion = std::function<void(const std::shared_ptr<RZCompletedResvana> &, const Error &)>;

    static const std::shared_ptr<AggregateResvanaCloud> &instance();
    explicit AggregateResvanaCloud(const std::shared_ptr<HotelCloud> &hotelCloud);

    // Ordered by number. If both stores hold a number, the account's reservation wins.
    CompletedResvanas resvanas() const;
    CompletedResvanas accountResvanas() const;
    std::shared_ptr<RZCompletedResvana> storedResvanaWithIdentifier(const QString &number) const;

    void refreshResvanas(ResvanasCompletion completion = {});
    // Returns false, and doesn't complete, within five minutes of a successful refresh.
    bool refreshResvanasIfNeeded(ResvanasCompletion completion = {});
    void refreshResvana(const RZCompletedResvana &resvana, ResvanaCompletion completion = {});
    // Call when it has changed elsewhere, because refreshResvanas() may only wait for an older response. Refreshes all
    // of them if it isn't stored.
    void refreshResvanaWithIdentifier(const QString &number);
    // Downloads the texts of reservations and properties in the current language.
    void updateTexts();
    bool isRefreshingResvanas() const { return device_.isRefreshingResvanas() || account_.isRefreshingResvanas(); }
    const QDateTime &lastRefreshDate() const { return lastRefreshDate_; }

    bool downloadMoreResvanas(ResvanasCompletion completion = {})
    {
        return account_.downloadMoreResvanas(std::move(completion));
    }
    bool canDownloadMoreResvanas() const { return account_.canDownloadMoreResvanas(); }
    bool isDownloadingMoreResvanas() const { return account_.isDownloadingMoreResvanas(); }
    void shortenList() { account_.shortenList(); }

    void addResvana(const QString &number, const QString &pin, ResvanaCompletion completion = {});
    void addDeviceResvana(const QString &number, const QString &pin, ResvanaCompletion completion = {});
    // For one that a notification or a link names. If a user is signed in, it isn't linked to their account, and leaves
    // the device when they sign out. Otherwise it is linked only to an account with its email address.
    void addNotifiedResvana(const QString &number, const QString &pin, ResvanaCompletion completion = {});
    // For a reservation that was just made. It is stored at once as the device knows it, and kept if its download
    // fails.
    void addNewResvana(const RZCompletedResvana &made, ResvanaCompletion completion = {});
    void addNewDeviceResvana(const RZCompletedResvana &made, ResvanaCompletion completion = {});
    // Downloads them into the account store. Completes whatever the result.
    void updateResvanas(const QStringList &numbers, const QStringList &pins, std::function<void()> completion = {});
    // Removes it from the device and the account. It isn't cancelled.
    void removeResvana(const RZCompletedResvana &resvana, std::function<void(const Error &)> completion = {});

    // Changes the saved form of a reservation, such as by what the server has just accepted. Otherwise it would be lost
    // if the reservation can't be downloaded again.
    void changeRecord(const QString &number, const ResvanasPersistence::Change &change);

    bool resvanaIsViewed(const RZCompletedResvana &resvana) const { return lastSeenDateForResvana(resvana).isValid(); }
    QDateTime lastSeenDateForResvana(const RZCompletedResvana &resvana) const;
    void markResvanaAsViewed(const RZCompletedResvana &resvana);

    // Calls back once the device's reservations are on disk, which can take until the keychain is unlocked or there is
    // space. Not at all if the application ends before.
    void whenDeviceResvanasAreSaved(std::function<void()> saved) const { device_.whenSaved(std::move(saved)); }
    // Blocks; for termination.
    void waitUntilSaved() const;

private:
    ResvanaCloudBase::Callbacks storeCallbacks();
    void didRefreshAccount();
    void postActivityChanges();
    void setLastRefreshDate(const QDateTime &date);
    void loadLastRefreshedDateInBackground();
    void linkDeviceResvanasToAccountIfPresent();
    void linkToAccount(const CompletedResvanas &resvanas);
    void forgetAccount(AccountSession::End reason);

    const std::shared_ptr<HotelCloud> hotelCloud_;
    DeviceResvanaCloud device_;
    AccountResvanaCloud account_;
    QDateTime lastRefreshDate_;
    bool wasRefreshing_ = false, wasDownloadingMore_ = false; // as last posted
    Subscription userIsAuthenticatedObserver_, sessionEnd_, dayChanges_, currencyChanges_;
};
