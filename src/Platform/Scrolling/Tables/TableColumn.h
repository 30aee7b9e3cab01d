#pragma once

#include "Platform/Foundation/IndexPath.h"
#include "Platform/Scrolling/PrefixSums.h"

#include <functional>

// A table's vertical layout: each section's header, rows and footer are consecutive slots. Heights may be estimates
// until the slots become visible.
class TableColumn
{
public:
    enum class Kind { Header, Row, Footer };
    struct Slot
    {
        Kind kind;
        IndexPath path; // the section's path for headers and footers
    };
    struct Height
    {
        double value;
        bool isEstimate = false;
    };

    TableColumn() = default;
    TableColumn(std::vector<int> rowsInSections, const std::function<Height(const Slot &)> &height);

    int sections() const { return int(rows_.size()); }
    int rows(int section) const { return rows_[size_t(section)]; }
    const std::vector<int> &rowsInSections() const { return rows_; }
    bool has(const IndexPath &path) const; // a row or a section

    size_t size() const { return heights_.size(); }
    size_t header(int section) const { return starts_[size_t(section)]; }
    size_t row(const IndexPath &path) const { return header(path.section) + 1 + size_t(path.row); }
    size_t footer(int section) const { return header(section) + 1 + size_t(rows(section)); }
    size_t slot(const Slot &slot) const;
    Slot operator[](size_t slot) const;

    double top(size_t slot) const { return heights_.start(slot); }
    double height(size_t slot) const { return heights_[slot]; }
    double bottom(size_t slot) const { return heights_.start(slot + 1); }
    double total() const { return heights_.total(); }
    size_t at(double y) const { return heights_.at(y); }
    bool isEstimate(size_t slot) const { return estimates_[slot]; }
    void setHeight(size_t slot, const Height &height);

private:
    std::vector<int> rows_;
    std::vector<size_t> starts_; // the first slot of each section
    PrefixSums heights_;
    std::vector<bool> estimates_;
};
