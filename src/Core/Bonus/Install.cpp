#include "Core/Bonus/RZBonusManager.h"
#include "Core/DataModel/Hotel/UserData/PartnerBonus.h"
#include "Core/Support/Lifecycle.h"

namespace {

class AdvertisedPartnerBonus : public PartnerBonus
{
public:
    QString bonusString(const Hotel &hotel) const override
    {
        RZBonusManager &manager = RZBonusManager::sharedInstance();
        return manager.bonusProgramInnerExperimentEnabled() ? manager.bonusStringForHotel(hotel) : QString();
    }
};

} // namespace

void installCoreBonus(Lifecycle &app)
{
    app.on(LaunchPhase::PlugIn, [] { PartnerBonus::plugIn(std::make_shared<AdvertisedPartnerBonus>()); });
    // On a first launch, the search form appears before the variant is known.
    app.on(AppEvent::ExperimentsRefreshed, [] { RZBonusManager::sharedInstance().setup(); });
}
