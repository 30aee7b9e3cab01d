#pragma once

#include "Core/Stores/Reservations/ResvanaCloudBase.h"

// The reservations that this device knows by number and PIN, independent of any account.
class DeviceResvanaCloud : public ResvanaCloudBase
{
public:
    DeviceResvanaCloud(std::shared_ptr<HotelCloud> hotelCloud, Callbacks callbacks);

    // Downloads all of them again. Those that the response lacks are kept.
    void refreshResvanas(ResvanasCompletion completion);
    void removeResvana(const QString &number, ResvanasCompletion completion);
    void replaceResvanaIfPresentWithRefreshedResvana(const std::shared_ptr<RZCompletedResvana> &resvana);
    void migrateLegacyResvanas(const QString &domain, const QString &key) { persistence_.migrateFrom(domain, key); }

    // A reservation is linked to one account only, the first that signs in.
    CompletedResvanas unlinkedResvanas() const;
    void setLinked(const QStringList &numbers, bool isLinked);
};
