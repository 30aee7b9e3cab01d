#pragma once

#include <QString>

// A web page in the brand's style around a text about a property. The body is HTML whose line breaks are kept.
QString propertyHTML(QString body, double fontSize);
