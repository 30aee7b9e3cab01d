#pragma once

#include <QString>
#include <map>
#include <optional>
#include <vector>

class RZCompletedResvana;

// The items that the server adds to a confirmation, sorted by where they go. Empty unless injection is enabled.
struct InjectedContent
{
    struct Row
    {
        QString title, content;
    };
    struct Line
    {
        QString text, glyph;
    };

    explicit InjectedContent(const RZCompletedResvana &resvana);

    // Removes the row from `summary`.
    std::optional<Row> takeSummaryRow(qint64 placement);

    std::map<qint64, Row> summary; // by placement
    std::vector<Row> afterTotalPrice;
    std::vector<Line> confirmationDate, afterAddress;
};
