/*
 * Lays all sections end to end as numbered slots: a header, the rows, then a footer. Heights and
 * estimate flags share this numbering, and starts_ holds each section's header slot, which lets
 * slots and paths be converted both ways.
 */
#include "Platform/Scrolling/Tables/TableColumn.h"

#include <algorithm>

TableColumn::TableColumn(std::vector<int> rowsInSections, const std::function<Height(const Slot &)> &height)
    : rows_(std::move(rowsInSections))
{
    std::vector<double> heights;
    const auto add = [&](const Slot &slot) {
        const Height one = height(slot);
        heights.push_back(one.value);
        estimates_.push_back(one.isEstimate);
    };
    // Even a section without rows takes two slots.
    for (int section = 0; section < sections(); ++section) {
        starts_.push_back(heights.size());
        add({Kind::Header, {section}});
        for (int row = 0; row < rows(section); ++row)
            add({Kind::Row, {section, row}});
        add({Kind::Footer, {section}});
    }
    heights_ = PrefixSums(std::move(heights));
}

bool TableColumn::has(const IndexPath &path) const
{
    // Row -1 is accepted and stands for the section itself.
    return path.section >= 0 && path.section < sections() && path.row >= -1 && path.row < rows(path.section);
}

size_t TableColumn::slot(const Slot &slot) const
{
    return slot.kind == Kind::Header ? header(slot.path.section)
        : slot.kind == Kind::Footer  ? footer(slot.path.section)
                                     : row(slot.path);
}

TableColumn::Slot TableColumn::operator[](size_t slot) const
{
    // Finds the last section starting at or before the slot. With 2 and 1 rows, starts_ is {0, 4}:
    // slot 5 is section 1, row 0, and slot 3 gives row 2, which equals the row count and so means
    // the footer.
    const auto next = std::ranges::upper_bound(starts_, slot);
    const int section = int(next - starts_.begin()) - 1;
    const int row = int(slot - starts_[size_t(section)]) - 1;
    return row < 0             ? Slot{Kind::Header, {section}}
        : row == rows(section) ? Slot{Kind::Footer, {section}}
                               : Slot{Kind::Row, {section, row}};
}

void TableColumn::setHeight(size_t slot, const Height &height)
{
    heights_.set(slot, height.value);
    estimates_[slot] = height.isEstimate;
}
