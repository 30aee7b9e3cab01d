/*
 * Wraps a text in a small page that sets its font sizes, colours and reading direction.
 */
#include "UI/PropertyPage/Description/PropertyHTML.h"

#include "Core/Localization/RZSettings.h"

QString propertyHTML(QString body, double fontSize)
{
    constexpr double headingScale = 1.3;
    // Qt ignores the font size of a heading, but not that of a paragraph.
    body.replace("<h1>", "<p class=\"heading\">").replace("</h1>", "</p>");
    // One arg() call fills all four places, so a "%1" inside the body isn't taken for a
    // placeholder. A font size of 16 gives headings of 20.8, rounded to 21.
    return QString(R"(<html><head><style type="text/css">)"
                   "body{font-size: %1px; color: #003580;}"
                   ".heading{font-size: %2px; font-weight: bold; color: #0896ff;}"
                   R"(</style></head><body dir="%3">%4</body></html>)")
        .arg(QString::number(fontSize), QString::number(std::round(fontSize * headingScale)),
             RZSettings::shared()->isRTL() ? "rtl" : "ltr", body.replace('\n', "<br/>"));
}
