/*
 * Shows stays as a column of headings and cards, with current stays first. setResvanas rebuilds
 * the column: it splits the stays into two groups, replaces the subviews and announces the change.
 * The order of the subviews is the order on screen, because arrange stacks them as they come.
 */
#include "iPhoneUI/ViewControllers/Trips/Strip/UpcomingResvanasView.h"

#include "UI/Trips/Cards/RZUpcomingResvanaCardView.h"
#include "UI/ViewUtilities/ViewTree.h"
#include "iPhoneUI/ViewControllers/Trips/Strip/UpcomingResvanaCardControl.h"
#include "iPhoneUI/ViewControllers/Trips/Strip/UpcomingResvanasTitleView.h"

void UpcomingResvanasView::setResvanas(const CompletedResvanas &resvanas, const QString &userName)
{
    CompletedResvanas current, upcoming;
    for (const auto &resvana : resvanas)
        (resvana->isCurrent() ? current : upcoming).push_back(resvana);
    removeAllSubviews(*this);
    addGroup(current, true, userName);
    // The greeting appears once, so the upcoming group gets it only if there is no current group
    // above.
    addGroup(upcoming, false, current.empty() ? userName : QString());
    contentDidChange();
}

void UpcomingResvanasView::addGroup(const CompletedResvanas &resvanas, bool isCurrent, const QString &userName)
{
    // An empty group adds no heading either, so without stays the column has no subviews and a
    // height of 0.
    if (resvanas.empty())
        return;
    addSubview(std::make_shared<UpcomingResvanasTitleView>(int(resvanas.size()), isCurrent, userName));
    for (const auto &resvana : resvanas) {
        const auto control = std::make_shared<UpcomingResvanaCardControl>();
        RZUpcomingResvanaCardView &card = control->cardView();
        card.setResvana(*resvana);
        // The handler shares ownership of the stay but only refers to the card, which the control
        // itself owns.
        control->onTap(guarded(this, [this, resvana, &card] { resvanaTappedBlock_(resvana, card); }));
        addSubview(control);
    }
}

const RZUpcomingResvanaCardView *UpcomingResvanasView::firstCard() const
{
    return subviewOfClass<RZUpcomingResvanaCardView>(*this, true);
}

QSizeF UpcomingResvanasView::arrange(const FrameLayout &layout) const
{
    constexpr double gap = 16;
    double y = 0;
    // The first view gets no gap. After a heading 40 high, a card of 120 goes from 56 to 176 and
    // the next starts at 192.
    for (const auto &headingOrCard : subviews())
        y = layout.stack(*headingOrCard, y, y > 0 ? gap : 0);
    return {layout.width(), y};
}
