/*
 * Appends a time to a list per lower-cased key and counts the entries younger than 60 seconds;
 * asking for the count records nothing.
 */
#include "servers/Methods/Accounts/RateLimits.h"

#include "Platform/Foundation/Calendar.h"

#include <algorithm>

void RateLimits::record(const QString &key)
{
    attempts_[key.toLower()] += Calendar::now();
}

qsizetype RateLimits::count(const QString &key) const
{
    const QDateTime since = Calendar::now().addSecs(-60);
    return std::ranges::count_if(attempts_.value(key.toLower()), [&](const QDateTime &time) { return time > since; });
}
