/*
 * Pairs a title with a counter whose changes are reported as steps, not as totals.
 */
#pragma once

#include "UI/Presentation/Cells/RZTableViewCell.h"

class RZPlusMinusSelectionControl;

// A cell with a title and a counter.
class RZGuestsCountTableViewCell : public RZTableViewCell
{
public:
    using CounterCallback = std::function<void(int step)>;

    explicit RZGuestsCountTableViewCell(UITableViewCellStyle style = UITableViewCellStyle::Default,
                                        const QString &reuseIdentifier = {});

    void setType(const QString &type);
    // least is the lowest value the counter accepts.
    void setCount(int count, int least);
    void setCounterCallback(CounterCallback callback) { counterCallback_ = std::move(callback); }

private:
    const std::shared_ptr<UILabel> typeLabel_;
    const std::shared_ptr<RZPlusMinusSelectionControl> counterView_;
    // The count last set or reported, from which the next step is measured.
    int count_ = 0;
    CounterCallback counterCallback_;
};
