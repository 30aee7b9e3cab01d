#pragma once

#include "Core/Localization/TranslationTag.h"
#include "Platform/Controls/UILabel.h"

// The day of arrival or departure, with the property's time for it.
class RZCheckInOutDateView : public UIView
{
public:
    explicit RZCheckInOutDateView(TranslationTag title);

    void show(QDate day, const QString &time);

private:
    const std::shared_ptr<UILabel> dateLabel_, weekdayAndTimeLabel_;
};
