#pragma once

#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "UI/Trips/SelfSizingView.h"

class RZUpcomingResvanaCardView;

// The cards of the current stays and of the upcoming ones, each group below a heading. It doesn't scroll; its intrinsic
// height is that of all cards.
class UpcomingResvanasView : public SelfSizingView
{
public:
    using TapHandler =
        std::function<void(const std::shared_ptr<RZCompletedResvana> &, const RZUpcomingResvanaCardView &)>;

    explicit UpcomingResvanasView(TapHandler resvanaTappedBlock) : resvanaTappedBlock_(std::move(resvanaTappedBlock)) {}

    // The first heading greets the user.
    void setResvanas(const CompletedResvanas &resvanas, const QString &userName);
    // Null without stays.
    const RZUpcomingResvanaCardView *firstCard() const;

protected:
    QSizeF arrange(const FrameLayout &layout) const override;

private:
    void addGroup(const CompletedResvanas &resvanas, bool isCurrent, const QString &userName);

    const TapHandler resvanaTappedBlock_;
};
