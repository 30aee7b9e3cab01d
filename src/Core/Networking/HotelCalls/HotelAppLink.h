#pragma once

#include <QString>

class Hotel;

// The property's web page, in the form that opens the application.
QString hotelAppLinkURL(const Hotel &hotel);
