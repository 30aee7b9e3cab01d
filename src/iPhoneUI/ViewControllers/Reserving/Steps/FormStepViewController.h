#pragma once

#include "Core/DataModel/Search/PricedStay.h"
#include "Platform/Foundation/Subscriptions.h"
#include "UI/Navigation/SharedScreen.h"
#include "iPhoneUI/ViewControllers/Reserving/Base/ResvanaProcessViewController.h"

// What the two steps share: their tracking, and how they report a failed check.
class FormStepViewController : public ResvanaProcessViewController, public SharedScreen
{
public:
    using ResvanaProcessViewController::isSubmitting;

    void viewDidLoad() override;
    void viewWillAppear(bool animated) override;
    void viewDidAppear(bool animated) override;
    void languageDidChange() override;

protected:
    // Advertising segments.
    static constexpr const char *stepTwoSegment = "b52c1e", *submitSegment = "d07a94";

    FormStepViewController(std::shared_ptr<Resvana> stay, int step);

    // Shows all texts again. What was typed must stay.
    virtual void updateTexts();

    // Says that a chosen room is gone, and leads back to the room list.
    void leaveIfRoomsWereLost();
    // After a look at the same property in a conversation above the form, the stay can have other dates or no rooms.
    bool hasLostStay() const;

    // At the table's width.
    double fittingHeight(UIView &view);

    // In table order; null if all are filled in.
    std::shared_ptr<ResvanaDetail> firstEmptyRequiredDetail() const;
    // Shows an alert that leads to the field, and records the action.
    void rejectDetail(const std::shared_ptr<ResvanaDetail> &detail, const Error &error, const QString &action);
    static void trackValidationError(const QString &action, const QString &label);

private:
    void showStepAsTitle();

    const int step_;
    const PricedStay pricedStay_;
    Subscriptions changes_;
};
