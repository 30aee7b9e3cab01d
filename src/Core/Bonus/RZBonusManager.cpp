/*
 * Keeps the advertised partner programme and makes the points texts from it. The variant is read
 * from the experiment on first use and then cached, and the programme is requested only while the
 * experiment is on. setup() brings both up to date, and setProgram() also copies the partner into
 * RequestIdentity. When a session ends, reset() starts over.
 */
#include "Core/Bonus/RZBonusManager.h"

#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Localization/NumberText.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Networking/RPCManager.h"
#include "Core/Support/Identity/AccountSession.h"
#include "Core/Support/Identity/RequestIdentity.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Foundation/Singletons.h"

RZBonusManager &RZBonusManager::sharedInstance()
{
    return singleton<RZBonusManager>();
}

RZBonusManager::RZBonusManager() : sessionEnd_(AccountSession::onEnd([this](auto) { reset(); })) {}

void RZBonusManager::setup()
{
    // Dropped so that the check below reads the variant afresh. A programme already held or a call
    // still running is kept, not requested again.
    variant_.reset();
    // Requests send the partner without checking the experiment.
    if (!bonusProgramExperimentEnabled())
        clear();
    else if (!program_ && !networkSetupCall_)
        setupFromNetwork();
}

void RZBonusManager::clear()
{
    // Comes first, since a response still under way could bring a programme back.
    networkSetupCall_.cancel();
    setProgram({});
}

void RZBonusManager::reset()
{
    // setup() keeps a programme it finds, so without this step the next session would go on with
    // the old one.
    clear();
    setup();
}

int RZBonusManager::variant()
{
    if (!variant_)
        variant_ = trackVariant(bonusProgramExperiment);
    return *variant_;
}

void RZBonusManager::setupFromNetwork()
{
    networkSetupCall_ = RPCManager::call(
        "resvanas.getBBReservationRewards", {{"languagecode", ResvanaI18N::currentLanguageCode().code()}},
        [this](const QVariant &response) { setProgram(BonusProgram::fromResponse(response)); });
}

void RZBonusManager::setProgram(std::optional<BonusProgram> program)
{
    // Clearing comes through here too, so the identity then gets an empty code and ID 0 instead of
    // the old partner.
    program_ = std::move(program);
    RequestIdentity::change([this](RequestIdentity &identity) {
        identity.bonusPartner = program_ ? program_->providerCode : QString();
        identity.bonusPartnerID = program_ ? program_->providerID : 0;
    });
}

bool RZBonusManager::bonusProgramExperimentEnabledForTravelPurpose(TravelPurpose purpose)
{
    return purpose == TravelPurpose::Business && bonusProgramExperimentEnabled() && program_;
}

bool RZBonusManager::bonusProgramInnerExperimentEnabledForTravelPurpose(TravelPurpose purpose)
{
    return bonusProgramExperimentEnabledForTravelPurpose(purpose) && bonusProgramInnerExperimentEnabled();
}

bool RZBonusManager::shouldShowBonusForCompletedResvana(qint64 points, const QString &providerCode)
{
    // The partner comes with the completed reservation, so unlike the two checks above this one
    // needs no current programme.
    return points > 0 && !providerCode.isEmpty() && bonusProgramExperimentEnabled();
}

QString RZBonusManager::pointsText(TranslationTag format, qint64 points) const
{
    if (!program_ || points <= 0)
        return {};
    // The count serves twice, as the number shown and to choose the plural form of the point name.
    return translatedStringForTag(format, numberText(points), program_->pointNameForCount(points),
                                  program_->programName());
}

QString RZBonusManager::bonusStringForRoom(const RZRoomBlock &room) const
{
    return pointsText("bb_airline_bonus_room_format"_tag, room.bonusPoints);
}

QString RZBonusManager::compactBonusStringForRoom(const RZRoomBlock &room) const
{
    return pointsText("bb_airline_bonus_compact_format"_tag, room.bonusPoints);
}

QString RZBonusManager::bonusStringForHotel(const Hotel &hotel) const
{
    return pointsText("bb_airline_bonus_hotel_format"_tag, hotel.bonusPoints);
}

QString RZBonusManager::compactBonusStringForHotel(const Hotel &hotel) const
{
    return pointsText("bb_airline_bonus_compact_format"_tag, hotel.bonusPoints);
}

QString RZBonusManager::bonusStringForResvana(const Resvana &stay) const
{
    return pointsText("bb_airline_bonus_resvana_summary_format"_tag, stay.bonusPoints());
}

QString RZBonusManager::pointNameForCount(qint64 count, const QString &providerCode) const
{
    // american_airlines is known even before a programme is loaded; another code must match the
    // current one. A temporary programme with just the code is enough, because the point name
    // depends on nothing else.
    const bool isKnown = providerCode == u"american_airlines" || (program_ && providerCode == program_->providerCode);
    return isKnown ? BonusProgram{.providerCode = providerCode}.pointNameForCount(count) : QString();
}
