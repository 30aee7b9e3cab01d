/*
 * Turns kinds of action into ready actions for one reservation's page. action() makes an action
 * through the factory, keeps it in a map and styles it again on each request, while
 * generatedActions() lets the shared ordering rules ask which kinds are available and then returns
 * the kept objects in that order. Since kept actions aren't made again, a change in the
 * reservation's state that calls for different ones needs a new object of this class.
 */
#include "UI/Trips/Page/ResvanaPageActions.h"

#include "Core/AttractionPass/AttractionPassState.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Managing/MessagingEntryPoints.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "FoundationExtensions/Sequences.h"
#include "Platform/Views/UIViewController.h"
#include "UI/DesignSystem/ResvanaColors.h"

static void styleForPage(RZResvanaAction &action, ResvanaPageAction kind)
{
    using enum ResvanaPageAction;
    // These two kinds keep the title colour that the factory gave them.
    if (kind != RemoveFromList && kind != PropertyLocationOffline)
        action.titleColor = resvanaBrightBlueColor();
    if (kind == PropertyLocation)
        action.title = translatedStringForTag("ios_pb_option_view_property_location");
}

static void showUnreadMessages(RZResvanaAction &chat, const RZCompletedResvana &resvana)
{
    // Unread messages are checked first, so the experiment is asked only when there are some.
    const bool isNew = hasUnreadMessages(resvana) && trackVariant("ios_p2g_show_new_message_on_entrypoints") != 0;
    chat.title = translatedStringForTag(isNew ? "ios_pb_concierge_notification_title"_tag
                                              : "ios_p2g_entrypoint_resvana_msg_cta"_tag);
    chat.titleColor = isNew ? resvanaGreenColor() : resvanaBrightBlueColor();
}

ResvanaPageActions::ResvanaPageActions(const std::shared_ptr<RZCompletedResvana> &resvana, UIViewController &page)
    : resvana_(resvana), factory_(resvana, &page)
{
}

std::shared_ptr<RZResvanaAction> ResvanaPageActions::action(ResvanaPageAction kind)
{
    const bool isChat = kind == ResvanaPageAction::ChatWithProperty;
    // Checked before the map on each call, so a chat action made earlier is no longer handed out
    // once its entry point goes away.
    if (isChat && !shouldShowMessagingEntryPoint(*resvana_))
        return nullptr;
    // The lookup adds an empty entry for a new kind. If make() returns null the entry stays empty,
    // and the next request tries again.
    auto &action = made_[kind];
    if (!action)
        action = make(kind);
    if (!action)
        return nullptr;
    // Styling also runs for kept actions, so the chat title and colour follow the unread state
    // while the object stays the same.
    isChat ? showUnreadMessages(*action, *resvana_) : styleForPage(*action, kind);
    return action;
}

ResvanaActions ResvanaPageActions::generatedActions(ResvanaPageContext context)
{
    const auto availability = [this](ResvanaPageAction kind) {
        const auto offered = action(kind);
        if (!offered)
            return ActionAvailability::NotOffered;
        return offered->enabled ? ActionAvailability::Enabled : ActionAvailability::Disabled;
    };
    // at() throws for a kind that isn't in the map, so the ordering may return only kinds whose
    // availability it has asked for, which is what puts them there.
    return mapped(actionsForResvana(*resvana_, context, availability),
                  [this](ResvanaPageAction kind) { return made_.at(kind); });
}

std::shared_ptr<RZResvanaAction> ResvanaPageActions::make(ResvanaPageAction kind)
{
    using enum ResvanaPageAction;
    switch (kind) {
    case ChatWithProperty: return factory_.chatWithPropertyAction();
    case ManageResvana: return factory_.manageResvanaAction();
    case ViewConfirmation: return factory_.viewConfirmationAction();
    case ReviewLaunchpad: return factory_.openReviewLaunchpadAction();
    case ViewProperty: return factory_.viewPropertyAction();
    case CallProperty: return factory_.callPropertyAction();
    case ReadCityGuide: return factory_.openCityGuideAction();
    case AttractionPass: return attractionPassAction();
    case PropertyLocation: return factory_.viewPropertyOnMapAction();
    case PropertyLocationOffline: return factory_.viewPropertyOnOfflineMapAction();
    case ExportToCalendar: return factory_.exportToCalendarAction();
    case TransportInfo: return factory_.viewTransportInfoAction();
    case ViewReview: return factory_.viewReviewAction();
    case InStayRating: return factory_.inStayRatingAction();
    case WriteReview: return factory_.writeReviewAction();
    case BookAgain: return factory_.bookAgainAction();
    case RemoveFromList: return factory_.removeFromListAction();
    }
    return nullptr;
}

std::shared_ptr<RZResvanaAction> ResvanaPageActions::attractionPassAction() const
{
    // The state is read when the action is made. One made for buying stays in the map even if the
    // pass is bought later.
    switch (attractionPassState(*resvana_)) {
    case AttractionPassState::NotOffered: return nullptr;
    case AttractionPassState::CanBeBought: return factory_.activateAttractionPassAction();
    case AttractionPassState::Bought: return factory_.showAttractionPassAction();
    }
    return nullptr;
}
