#pragma once

#include <QString>

class Hotel;

// The property's web page, in the form that opens the application. Not used yet.
QString hotelAppLinkURL(const Hotel &hotel);
