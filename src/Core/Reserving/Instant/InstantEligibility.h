#pragma once

#include <memory>
#include <string_view>

class CreditCard;
class Resvana;
struct RZUserProfile;

// Who may reserve with one tap: on a phone, a member with a complete profile, for one room that can be cancelled free
// of charge for three more days. Main thread only.

inline constexpr std::string_view bookInstantlyExperiment = "lumaro_book_instantly_v2_iphone";

// The stored card that was used last, or else the oldest that the reservation accepts. Null if it accepts none.
std::shared_ptr<const CreditCard> creditCardForResvana(const Resvana &stay);

// Logs the unmet conditions when it refuses a member.
bool isBookInstantlyAvailableForResvana(const Resvana &stay, const RZUserProfile &profile);
// For the user who is signed in. Only an eligible user is exposed to the experiment.
bool canBookInstantly(const Resvana &stay);

// Call when a form is submitted.
void trackRegularResvanaForInstantBookEligablesIfNeeded(const Resvana &stay);
