#pragma once

#include "Platform/Scrolling/Tables/UITableViewDataSource.h"

#include <QDate>

// Marks days in a month calendar and lists the items of the selected day.
class KalDataSource : public UITableViewDataSource
{
public:
    // Loads what belongs to the visible days.
    virtual void presentingDatesFrom(QDate first, QDate last, std::function<void()> loaded) = 0;
    virtual QList<QDate> markedDatesFrom(QDate first, QDate last) const = 0;
    virtual void loadItemsFromDate(QDate day) = 0;
    virtual void removeAllItems() = 0;
};

// Makes all open calendars ask their data sources again.
inline const QString KalDataSourceChangedNotification = QStringLiteral("KalDataSourceChangedNotification");
