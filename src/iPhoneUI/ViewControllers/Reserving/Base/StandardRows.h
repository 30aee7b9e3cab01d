#pragma once

#include "iPhoneUI/ViewControllers/Reserving/Base/FormSections.h"

class RZBanker;

// The fields of a new card.
ResvanaDetails newCardFields(const RZBanker &banker);
// The partner programme's points and the field for the member number. Empty without a programme.
ResvanaDetails bonusProgramSection(const std::shared_ptr<Resvana> &stay);
// The links to the privacy statement and the terms, and the sentence that accepts them.
ResvanaDetails termsAndConditionsDetails(const std::shared_ptr<Resvana> &stay);

bool mustShowTextYouWillBeNotifiedBeforePayment(const Resvana &stay);
