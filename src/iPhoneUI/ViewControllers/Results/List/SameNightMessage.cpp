/*
 * Tells the user which night a check-in of yesterday or today stands for, and offers to search the
 * other one. The constructor records which of the two it is, and the texts, the tracked goal and
 * the newly searched date all follow from that.
 */
#include "iPhoneUI/ViewControllers/Results/List/SameNightMessage.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Foundation/Calendar.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"

static constexpr std::string_view experiment = "book_after_midnight_for_the_same_night_iphone";

static QDate lastNight()
{
    return Calendar::today().addDays(-1);
}

bool SameNightMessage::isUsefulFor(QDate checkin)
{
    // The hour plays no part here. Ask this before making a message, since the constructor treats
    // any date but yesterday as today.
    return checkin == lastNight() || checkin == Calendar::today();
}

SameNightMessage::SameNightMessage(QDate checkin) : isForLastNight_(checkin == lastNight())
{
    showTexts();
    actionButton()->onTap([this] {
        constexpr int toTonight = 2, toLastNight = 3;
        // The goal names the night that the user switches to. On 15 May, a message for a check-in
        // on 14 May sends goal 2 and searches 15 May.
        trackCustomGoal(isForLastNight_ ? toTonight : toLastNight, experiment);
        searchOtherNight_(isForLastNight_ ? Calendar::today() : lastNight());
    });
    confirmButton()->onTap([this] {
        constexpr int confirmed = 4;
        trackCustomGoal(confirmed, experiment);
        const std::shared_ptr<Object> self = shared_from_this(); // keep alive: this view is being removed
        close_();
    });
}

void SameNightMessage::showTexts()
{
    titleLabel()->setText(
        translatedStringForTag(isForLastNight_ ? "same_night_resvana"_tag : "next_night_resvana"_tag));
    textLabel()->setText(translatedStringForTag(isForLastNight_ ? "same_night_resvana_description"_tag
                                                                : "next_night_resvana_description"_tag));
    actionButton()->setTitle(
        translatedStringForTag(isForLastNight_ ? "search_next_night"_tag : "search_same_night"_tag));
    showTranslation(*confirmButton(), "yes_i_know");
}
