#pragma once

#include "Core/Guides/Stays/GuideStay.h"
#include "Platform/Foundation/Object.h"
#include "Platform/Foundation/RequestHandle.h"

#include <optional>
#include <vector>

// The stays that unlock city guides: the stored reservations, and the server's list for the account, which also knows
// the guide for a suburb. Main thread only.
class GuideStays : public Object
{
public:
    static const std::shared_ptr<GuideStays> &instance();
    GuideStays();

    // Each stay once. Those from the server's list come first, in its order.
    const std::vector<GuideStay> &unlockedCityGuides() const;
    // The stay that matters most now; see isResvanaMoreRelevantThenResvana().
    std::optional<GuideStay> currentResvanaInfoForUFI(qint64 guideCity) const;
    // All stays in the city that the signed-in user's account has, cancelled ones too.
    QStringList accountResvanaIDsForUFI(qint64 guideCity) const;

    // Does nothing when signed out. Posts kNFCityGuidesReloaded if the list has changed.
    void updateUnlockedGuidesList();

private:
    void setUnlockedEntries(const QVariantList &entries);

    QVariantList unlockedEntries_; // as the server sent them
    mutable std::optional<std::vector<GuideStay>> stays_;
    RequestHandle request_;
    Subscription resvanaChanges_, sessionEnd_;
};
