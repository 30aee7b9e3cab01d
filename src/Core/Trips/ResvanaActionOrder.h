/*
 * Names the actions of a reservation's page and the inputs that decide their order. The caller
 * passes a callback that rates each action; the order of the enum has no effect on the result.
 */
#pragma once

#include <functional>
#include <vector>

class RZCompletedResvana;

enum class ResvanaPageAction {
    ChatWithProperty,
    ManageResvana,
    ViewConfirmation,
    ReviewLaunchpad,
    ViewProperty,
    CallProperty,
    ReadCityGuide,
    AttractionPass,
    PropertyLocation,
    PropertyLocationOffline,
    ExportToCalendar,
    TransportInfo,
    ViewReview,
    InStayRating,
    WriteReview,
    BookAgain,
    RemoveFromList,
};

enum class ResvanaPageContext { List = 0, Guide = 2 };
// Only NotOffered removes an action. A disabled one keeps its place, except that WriteReview leads
// the page on tablets only when enabled.
enum class ActionAvailability { NotOffered, Disabled, Enabled };
using ActionAvailabilitySource = std::function<ActionAvailability(ResvanaPageAction)>;

// The actions on a reservation's page, from the top. Those that aren't offered are left out.
std::vector<ResvanaPageAction> actionsForResvana(const RZCompletedResvana &resvana, ResvanaPageContext context,
                                                 const ActionAvailabilitySource &availability);
