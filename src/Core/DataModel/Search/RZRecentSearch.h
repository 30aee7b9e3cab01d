#pragma once

#include "Core/DataModel/Search/RZSearchOptions.h"

#include <QUrl>

// A saved search. Its time and source don't affect equality.
class RZRecentSearch : public RZSearchOptions
{
public:
    RZRecentSearch() = default;
    explicit RZRecentSearch(const QVariantMap &saved);
    QVariantMap toDictionary() const override;

    const Fields &fields() const override;

    const QDateTime &searchDate() const { return searchDate_; }
    // As the account's list of searches reports it; null when unknown.
    const QString &source() const { return source_; }
    void setSearchDate(const QDateTime &moment) { change("searchDate", searchDate_, moment); }
    void setSource(const QString &source) { change("source", source_, source); }

    // "5 minutes ago".
    QString searchAgeString() const;
    // Opens the search in the application.
    QUrl URLRepresentation() const;

private:
    QDateTime searchDate_;
    QString source_;
};
