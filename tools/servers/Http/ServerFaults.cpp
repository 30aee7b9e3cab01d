/*
 * Keeps the faults that a server should simulate and decides which of them apply to a call. A
 * fault is checked when it is added, then found by the path of a call, and removed once its number
 * of times is used up; a negative number never runs out. The expired certificate is handled apart
 * from the others, by a query that takes no path.
 */
#include "servers/Http/ServerFaults.h"

#include <QJsonDocument>

#include <algorithm>

namespace {

constexpr std::pair<const char *, ServerFault> names[] = {
    {"delay", ServerFault::Delay},       {"drop", ServerFault::Drop},
    {"status", ServerFault::Status},     {"truncate", ServerFault::Truncate},
    {"html", ServerFault::HTML},         {"wrongTypes", ServerFault::WrongTypes},
    {"fault", ServerFault::Fault},       {"expiredCertificate", ServerFault::ExpiredCertificate},
    {"body", ServerFault::Body},         {"slow", ServerFault::Slow},
    {"noLength", ServerFault::NoLength},
};

} // namespace

// Returns an error text, or an empty string once the fault is added. A refused fault leaves the
// list unchanged.
QString ServerFaults::set(const QVariantMap &wanted)
{
    const QString name = wanted.value(QStringLiteral("fault")).toString();
    const auto known =
        std::ranges::find_if(names, [&](const auto &fault) { return name == QLatin1String(fault.first); });
    if (known == std::end(names)) {
        QStringList all;
        for (const auto &[each, fault] : names)
            all += QLatin1String(each);
        return QStringLiteral("\"fault\" is one of %1").arg(all.join(QStringLiteral(", ")));
    }
    Switch added;
    added.fault = known->second;
    added.pattern = wanted.value(QStringLiteral("calls"), QStringLiteral("*")).toString();
    // The last part of a path is enough to name a method.
    const QString pattern =
        QRegularExpression::escape(added.pattern).replace(QStringLiteral("\\*"), QStringLiteral(".*"));
    added.matching.setPattern(QStringLiteral("^(.*/)?%1$").arg(pattern));
    added.amount = wanted.value(QStringLiteral("amount"), known->second == ServerFault::Status ? 500 : 1000).toInt();
    added.times = wanted.value(QStringLiteral("times"), -1).toInt();
    added.after = wanted.value(QStringLiteral("after")).toInt();
    added.body = QJsonDocument::fromVariant(wanted.value(QStringLiteral("body"))).toJson(QJsonDocument::Compact);
    // Text that isn't a number also converts to 0, so it is refused as a number of times.
    if (added.times == 0 || (added.amount < 0 && added.fault != ServerFault::Fault))
        return QStringLiteral("\"times\" must not be 0, and only a fault's code can be negative");
    switches_.push_back(std::move(added));
    return {};
}

QVariantList ServerFaults::list() const
{
    QVariantList list;
    for (const Switch &each : switches_) {
        // set() takes each fault from this table, so the search finds it.
        const auto name = std::ranges::find(names, each.fault, &std::pair<const char *, ServerFault>::second)->first;
        list += QVariantMap{{QStringLiteral("fault"), QString::fromLatin1(name)},
                            {QStringLiteral("calls"), each.pattern},
                            {QStringLiteral("amount"), each.amount},
                            {QStringLiteral("times"), each.times}};
    }
    return list;
}

std::vector<ServerFaults::Switch> ServerFaults::takeMatching(const QString &path)
{
    std::vector<Switch> met;
    for (Switch &each : switches_) {
        if (each.fault == ServerFault::ExpiredCertificate || !each.matching.match(path).hasMatch())
            continue;
        // With after = 2 and times = 1, two matching calls pass, the third meets the fault, and
        // the switch is removed.
        if (each.after > 0) {
            --each.after;
            continue;
        }
        // The caller gets a copy, as the original may be erased below.
        met.push_back(each);
        // Subtracts 1 only from a positive number: 3 becomes 2, and -1 stays.
        each.times -= each.times > 0;
    }
    std::erase_if(switches_, [](const Switch &each) { return each.times == 0; });
    return met;
}

// Uses up one time per call and looks at neither the pattern nor the calls to skip.
bool ServerFaults::shouldUseExpiredCertificate()
{
    const auto found = std::ranges::find(switches_, ServerFault::ExpiredCertificate, &Switch::fault);
    if (found == switches_.end())
        return false;
    // With times = 2, the first call leaves 1 and the second erases the switch; both return true.
    if (found->times > 0 && --found->times == 0)
        switches_.erase(found);
    return true;
}
