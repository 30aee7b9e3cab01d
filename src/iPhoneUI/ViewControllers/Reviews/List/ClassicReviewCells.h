/*
 * Fills table cells of one classic type with reviews, and measures row heights with a separate
 * cell that never enters the table.
 */
#pragma once

#include "UI/Reviews/Classic/ReviewCell.h"
#include "iPhoneUI/ViewControllers/Reviews/List/ReviewCells.h"

// Presents reviews in classic cells, with or without their titles.
template <std::derived_from<ClassicReviewCell> Cell>
class ClassicReviewCells : public ReviewCells
{
public:
    std::shared_ptr<UITableViewCell> cellForReview(UITableView &table, const Review &review) override
    {
        // One reuse identifier is enough, since an instance of this class creates only one type of
        // cell.
        auto cell = table.dequeueReusableCellWithIdentifier<Cell>("ReviewCell");
        if (!cell)
            cell = std::make_shared<Cell>("ReviewCell");
        cell->reviewCellContentView().setReview(*review);
        return cell;
    }

    double heightForReview(const Review &review, double width) override
    {
        // The sizing cell still holds the review measured before, so the new one must be set
        // first.
        sizingCell_->reviewCellContentView().setReview(*review);
        return sizingCell_->sizeThatFits({width, 0}).height();
    }

private:
    const std::shared_ptr<Cell> sizingCell_ = std::make_shared<Cell>();
};
