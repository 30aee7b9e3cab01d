#pragma once

#include <QDate>
#include <QString>

// The interface through which other features control the start screen's search form.
class StartSearch
{
public:
    virtual ~StartSearch() = default;

    // Opens the destination picker with the text prefilled.
    virtual void searchDestination(const QString &text) = 0;
    // Searches with the current stay's options.
    virtual void actionSearch() = 0;
    virtual void changeSearchDates(QDate checkin, QDate checkout) = 0;
    // Reloads the form from the current stay and discards results for a different stay.
    virtual void reset() = 0;
    virtual void updateStartupPage() = 0;
    virtual void actionUpdateLocation() = 0;
};
