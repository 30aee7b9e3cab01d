#pragma once

#include "Platform/Scrolling/Tables/UITableViewCell.h"

// One row of the property page. It keeps its cell, which is created when the row is first shown.
class HotelTableRow
{
public:
    virtual ~HotelTableRow() = default;

    virtual bool isShown() const = 0;
    virtual std::shared_ptr<UITableViewCell> cell() = 0;
    // Writes the current data into the cell, if it exists.
    virtual void refill() = 0;
    virtual void didSelect() = 0;
};

template <std::derived_from<UITableViewCell> Cell>
class HotelTableRowOf final : public HotelTableRow
{
public:
    struct Behavior
    {
        std::function<bool()> isShown = [] { return true; };
        std::function<std::shared_ptr<Cell>()> make = [] { return std::make_shared<Cell>(); };
        std::function<void(Cell &)> fill = [](Cell &) {};
        std::function<void(Cell &)> didSelect = [](Cell &) {};
    };

    explicit HotelTableRowOf(Behavior behavior) : behavior_(std::move(behavior)) {}

    bool isShown() const override { return behavior_.isShown(); }
    std::shared_ptr<UITableViewCell> cell() override
    {
        if (!cell_) {
            cell_ = behavior_.make();
            refill();
        }
        return cell_;
    }
    void refill() override
    {
        if (cell_)
            behavior_.fill(*cell_);
    }
    void didSelect() override { behavior_.didSelect(*cell_); }

private:
    const Behavior behavior_;
    std::shared_ptr<Cell> cell_;
};
