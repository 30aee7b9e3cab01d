/*
 * Lists the criteria of a breakdown, each with a dotted line leading to its score. addChart makes
 * one row for each criterion, displayBreakdownForReviewerType fills in the scores, and arrange
 * stacks the rows below the title. The chosen customer type is kept apart from the rows, so it can
 * be set before they exist.
 */
#include "UI/Reviews/Scores/ReviewScoreBreakdownView.h"

#include "Core/DataModel/Reviews/HotelReviewTexts.h"
#include "Core/Localization/RightToLeftText.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Localization/UnitText.h"
#include "Platform/Controls/UILabel.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Labels/TrailingAlignment.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

ReviewScoreBreakdownView::ReviewScoreBreakdownView(std::shared_ptr<const ReviewScoreBreakdown> breakdown)
    : ReviewScoreView(std::move(breakdown), translatedStringForTag("score_breakdown"))
{
    // Called here because virtual calls made in the base constructor, such as one to addChart,
    // would not reach this class yet.
    loadBreakdown();
}

void ReviewScoreBreakdownView::addChart()
{
    // Deliberately long: the label clips the dots at its edge, so they run up to the score
    // whatever the length of the name. An ellipsis would break the line of dots.
    const QString dottedLeader = u' ' + QString(97, u'.');
    for (const QString &criterion : breakdown().criteriaNames()) {
        const Row row{criterion, styledLabel(resvanaBody(), resvanaNavyBlueColor()),
                      styledLabel(resvanaBodyBold(), resvanaNavyBlueColor())};
        row.name->setText(criterion + dottedLeader);
        row.name->setLineBreakMode(LineBreakMode::Clipping);
        // Keeps the dots from being read out. The score's label names the criterion instead.
        row.name->setIsAccessibilityElement(false);
        row.score->setTextAlignment(trailingAlignment(*this));
        addSubviews({row.name, row.score});
        rows_.push_back(row);
    }
    // Fills the new rows for the type chosen so far, which may have been set while there were
    // none.
    displayBreakdownForReviewerType(customerType_);
}

void ReviewScoreBreakdownView::displayBreakdownForReviewerType(const QString &customerType)
{
    customerType_ = customerType;
    const ReviewScoreBreakdown::CriteriaScores scores = breakdown().criteriaScoresOrTotals(customerType);
    for (const Row &row : rows_) {
        row.score->setText(withOneDecimal(scores.value(row.criterion)));
        // Uses the text just set, so that the spoken score is rounded like the visible one.
        row.score->setAccessibilityLabel(row.criterion + listSeparator() + row.score->text());
    }
}

QSizeF ReviewScoreBreakdownView::arrange(const FrameLayout &layout) const
{
    constexpr double titleHeight = 30, rowHeight = 20, scoreWidth = 30;
    const double x = insets().left, width = layout.width() - x - insets().right;
    layout.place(titleLabel(), {x, insets().top, width, titleHeight});
    double y = insets().top + titleHeight;
    for (const Row &row : rows_) {
        layout.place(*row.name, {x, y, width - scoreWidth, rowHeight});
        layout.place(*row.score, {x + width - scoreWidth, y, scoreWidth, rowHeight});
        y += rowHeight;
    }
    // The height follows from the number of rows: eight rows with insets of 10 above and below
    // need 10 + 30 + 8 * 20 + 10 = 210.
    return {layout.width(), y + insets().bottom};
}
