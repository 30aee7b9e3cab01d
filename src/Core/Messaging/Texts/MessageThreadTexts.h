#pragma once

#include "Core/Messaging/Entities/P2GMessageThread.h"

// What screens say about a message thread, in the application's language.

// "8 Mar". Empty if the date or the property's time zone is unknown.
QString localizedStayCheckinDateString(const P2GMessageThread &thread);
QString localizedStayCheckoutDateString(const P2GMessageThread &thread);
// "8 Mar – 10 Mar"
QString localizedStayDatesString(const P2GMessageThread &thread);

// How fast the property usually replies. The short text is empty if that is unknown or takes more than five days; the
// long one then says that the property will reply.
QString shortLocalizedResponseTimeString(const P2GMessageThread &thread);
QString longLocalizedResponseTimeString(const P2GMessageThread &thread);
