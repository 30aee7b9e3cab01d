#pragma once

#include "Platform/Views/UIView.h"

class RZCompletedResvana;
class ShadedPhotoView;
class UILabel;

// The top of the destination screen: a photo of the city, the trip's name and the days that are left.
class DestinationHeaderView : public UIView
{
public:
    using Tapped = std::function<void(const QString &entryPoint)>;

    explicit DestinationHeaderView(Tapped tapped);

    // Half of the screen.
    static double cityImageHeight();

    void showResvana(const RZCompletedResvana &resvana);
    // The photo also covers the space above a list that is pulled down.
    void scrollTo(double offset);
    // 0 when the bar's bottom, in this view's coordinates, reaches the texts, and 1 when it reaches the end.
    double coveredBy(double barBottom) const;
    void setTextsAlpha(double alpha) { texts_->setAlpha(alpha); }

    const std::shared_ptr<ShadedPhotoView> &cityPhoto() const { return cityPhoto_; }

    void layoutSubviews() override;

private:
    const std::shared_ptr<ShadedPhotoView> cityPhoto_;
    const std::shared_ptr<UILabel> yourTripLabel_, daysToGoLabel_;
    const std::shared_ptr<UIView> texts_;
    double offset_ = 0;
};
