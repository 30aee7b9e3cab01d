#pragma once

#include "Core/Bonus/BonusProgram.h"
#include "Core/DataModel/Search/TravelPurpose.h"
#include "Core/Localization/TranslationTag.h"
#include "Platform/Foundation/RequestHandle.h"
#include "Platform/Foundation/Subscription.h"

class Hotel;
class RZRoomBlock;
class Resvana;

inline constexpr std::string_view bonusProgramExperiment = "bb_bonus_program_american_airlines_iphone";

// Holds the partner programme that the server advertises. From variant 1 on, business searches and reservations earn
// points; variant 2, the inner one, also shows them. Main thread only.
class RZBonusManager
{
public:
    static RZBonusManager &sharedInstance();
    RZBonusManager();

    // Reads the variant again, and requests the programme if one is due.
    void setup();
    void clear();
    void reset();

    const std::optional<BonusProgram> &program() const { return program_; }
    bool isLoading() const { return bool(networkSetupCall_); }

    bool bonusProgramExperimentEnabled() { return variant() > 0; }
    bool bonusProgramInnerExperimentEnabled() { return variant() == 2; }
    // These also require a business trip and a programme.
    bool bonusProgramExperimentEnabledForTravelPurpose(TravelPurpose purpose);
    bool bonusProgramInnerExperimentEnabledForTravelPurpose(TravelPurpose purpose);
    bool shouldShowBonusForCompletedResvana(qint64 points, const QString &providerCode);

    // Empty without points or without a programme.
    QString bonusStringForRoom(const RZRoomBlock &room) const;
    QString compactBonusStringForRoom(const RZRoomBlock &room) const;
    QString bonusStringForHotel(const Hotel &hotel) const;
    QString compactBonusStringForHotel(const Hotel &hotel) const;
    QString bonusStringForResvana(const Resvana &stay) const;
    // For a completed reservation, whose partner may not be the current one. Empty for an unknown partner.
    QString pointNameForCount(qint64 count, const QString &providerCode) const;

private:
    int variant();
    void setupFromNetwork();
    void setProgram(std::optional<BonusProgram> program);
    QString pointsText(TranslationTag format, qint64 points) const;

    std::optional<int> variant_;
    std::optional<BonusProgram> program_;
    RequestHandle networkSetupCall_;
    const Subscription sessionEnd_;
};
