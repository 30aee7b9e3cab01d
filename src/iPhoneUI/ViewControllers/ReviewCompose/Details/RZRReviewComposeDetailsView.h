/*
 * Declares a view that builds its three rows once and hands them out. It has no callbacks or
 * values of its own, so the owner works with the rows directly.
 */
#pragma once

#include "UI/Reviews/Form/RZRReviewComposeDetailsCellView.h"

// Decides whether the name row is a text field or an option row.
enum class RZRReviewComposeViewType { NameIsTyped, NameIsChosen };

// The name shown with the review, and two facts about the trip.
class RZRReviewComposeDetailsView : public UIView
{
public:
    using Row = RZRReviewComposeDetailsCellView;

    RZRReviewComposeDetailsView(RZRReviewComposeViewType type, Row::IconPlace iconPlace);

    const std::shared_ptr<Row> &nameRow() const { return nameRow_; }
    const std::shared_ptr<Row> &purposeRow() const { return purposeRow_; }
    const std::shared_ptr<Row> &travellerTypeRow() const { return travellerTypeRow_; }

private:
    // The pointers are const, so a row can change its content but is never replaced during the
    // life of the view.
    const std::shared_ptr<Row> nameRow_, purposeRow_, travellerTypeRow_;
};
