#include "UI/PropertyPage/Description/PropertyHTML.h"

#include "Core/Localization/RZSettings.h"

QString propertyHTML(QString body, double fontSize)
{
    constexpr double headingScale = 1.3;
    // "medium" keeps Qt from doubling a heading's font size.
    return QString(R"(<html><head><style type="text/css">)"
                   "body{font-size: %1px; color: #003580;}"
                   "h1{font-size: medium; font-size: %2px; color: #0896ff;}"
                   R"(</style></head><body dir="%3">%4</body></html>)")
        .arg(QString::number(fontSize), QString::number(std::round(fontSize * headingScale)),
             RZSettings::shared()->isRTL() ? "rtl" : "ltr", body.replace('\n', "<br/>"));
}
