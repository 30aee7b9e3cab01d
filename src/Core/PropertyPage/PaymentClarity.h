#pragma once

class Hotel;

// The experiments that explain payments which don't go to the property by card.

void trackPaymentPoliciesShown(const Hotel &hotel);
