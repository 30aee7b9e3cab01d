#pragma once

#include "Platform/Text/AttributedString.h"
#include "iPhoneUI/ViewControllers/ReviewLaunchpad/List/RZReviewAction.h"

class RZCompletedResvana;

QString titleForAction(const RZReviewAction &action);
// A glyph of the icon font.
QString iconForAction(const RZReviewAction &action);
// Says what there is to do, what was done, or why it isn't possible. Empty if the guest never stayed.
QString subtitleForAction(const RZReviewAction &action, const RZCompletedResvana &resvana);

// The banner above the steps, with its link in blue. Empty if there is nothing to say.
AttributedString launchpadHeader(const RZCompletedResvana &resvana, bool showsFeedbackBanner);
