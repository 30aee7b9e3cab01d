#pragma once

#include "UI/ReservationForm/Fields/ResvanaDetail.h"

class UIViewController;

// Says why the form asks for a telephone number or an email address, or how it protects the data.
void showExplanationForType(ResvanaDetailType type);
// The field's text is the conditions, as HTML.
void showRoomConditions(UIViewController &form, const ResvanaDetail &detail);
