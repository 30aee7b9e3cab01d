/*
 * Declares the column of reservation details, which is made from a reservation, a small state and
 * a weak link to the object that handles taps. All content is added during construction;
 * afterwards only the PIN can be hidden or shown.
 */
#pragma once

#include "Core/Confirmation/Details/InjectedContent.h"
#include "iPhoneUI/ViewControllers/Confirmation/Details/ConfirmationDetailsActions.h"
#include "iPhoneUI/ViewControllers/Confirmation/Details/Views/DetailsColumn.h"

class RZCompletedResvana;
class UILabel;

// The reservation and its property on the phone's confirmation. It never changes: the screen builds a new one.
class ConfirmationDetailsView : public DetailsColumn
{
public:
    // The screen keeps its own State and passes it to each new view, so that unfolded sections
    // stay unfolded when the view is replaced.
    struct State
    {
        bool isNewReservation = false;
        // False until the server has confirmed it, so the cancel button is absent at first.
        bool canCancel = false;
        bool policiesExpanded = false, facilitiesExpanded = false;
    };

    ConfirmationDetailsView(std::shared_ptr<const RZCompletedResvana> resvana, const State &state,
                            Weak<ConfirmationDetailsActions> actions);

    // For pictures that are shared.
    void setHidesPin(bool hides);

private:
    // DetailsHeader.cpp
    void addHeader();
    void addNumberAndPin();
    void addConfirmationDate();

    // DetailsSummary.cpp
    void addSummary();
    void addPropertyHeader();
    void addBooker();
    void addStayDay(const QString &caption, QDate day, const QString &hours);
    void addCheckOut();
    void addMemberHours();
    void addBonus();
    void addTotalPrice();
    void addSeparatorAndInjectedRow(qint64 placement);
    void addInjectedRow(const InjectedContent::Row &row);

    void addPropertyAndLocation();
    void addLinkButtons();
    void addArrivalAndContact();
    void addBenefits();
    void addPayment();
    void addConditions();

    std::function<void()> perform(void (ConfirmationDetailsActions::*action)()) const;

    const std::shared_ptr<const RZCompletedResvana> resvana_;
    const State state_;
    // Weak, so that a view does not keep its screen alive.
    const Weak<ConfirmationDetailsActions> actions_;
    // Not const, because the summary takes rows out of it while placing them.
    InjectedContent injected_;
    std::shared_ptr<UILabel> pinLabel_;
};
