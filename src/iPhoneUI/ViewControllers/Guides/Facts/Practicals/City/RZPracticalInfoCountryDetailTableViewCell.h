#pragma once

#include "Platform/Scrolling/Tables/UITableViewCell.h"

class UILabel;

// The facts that a traveller needs on arrival, in two columns.
class RZPracticalInfoCountryDetailTableViewCell : public UITableViewCell
{
public:
    // Those that are empty are left out.
    struct Facts
    {
        QString language, currency, countryCode;
        QString socketName, socketVoltage;
        QChar socketGlyph;
        QString timezoneTitle, timezone;
    };

    explicit RZPracticalInfoCountryDetailTableViewCell(const Facts &facts);

    void setTimezone(const QString &text);

private:
    const std::shared_ptr<UILabel> timezoneLabel_;
};
