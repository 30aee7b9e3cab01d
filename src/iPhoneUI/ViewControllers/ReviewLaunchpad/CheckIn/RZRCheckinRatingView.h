/*
 * Declares a view that keeps at most one of four answers selected. The state of the submit button
 * and its taps are left to the owner, which reads selectedResponse() when it needs the answer.
 */
#pragma once

#include "Platform/Controls/UISwitch.h"
#include "UI/Reviews/Rating/RZRFooterButtonView.h"
#include "UI/Reviews/Rating/RZRRatingOptionPicker.h"

// The question about the check-in with its four answers.
class RZRCheckinRatingView : public UIView
{
public:
    explicit RZRCheckinRatingView(bool showsSendToHotel);

    // "excellent", "good", "average", "poor" or empty.
    QString selectedResponse() const;
    void setSelectedResponse(const QString &response, bool animated = false);
    // Called after a tap, not after setSelectedResponse. There is no check for an empty function,
    // so set it before the user can tap.
    std::function<void()> didSelectResponse;

    // Null unless shown.
    const std::shared_ptr<UISwitch> &sendToHotelSwitch() const { return sendToHotelSwitch_; }
    const std::shared_ptr<RZRWideRectFooterButtonView> &submitButtonView() const { return submitButtonView_; }

    void layoutSubviews() override;

private:
    std::shared_ptr<UIView> makeSendToHotelRow();
    void addConstraints(const std::shared_ptr<UIView> &sendToHotelRow);

    const std::shared_ptr<UILabel> textLabel_;
    const std::shared_ptr<RZRRatingOptionPicker> ratingOptionPicker_;
    const std::shared_ptr<RZRWideRectFooterButtonView> submitButtonView_;
    std::shared_ptr<UISwitch> sendToHotelSwitch_;
    // Index into checkinAnswers and the picker's options. Empty while nothing is selected.
    std::optional<size_t> selected_;
};
