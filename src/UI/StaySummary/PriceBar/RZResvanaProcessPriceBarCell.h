/*
 * Declares a table cell that takes a stay through setResvana() and shows its price and conditions
 * in bound views.
 */
#pragma once

#include "ServerDrivenViews/Layouts/SSVShippedLayout.h"
#include "ServerDrivenViews/Views/SSVTableViewCell.h"

class Resvana;

// The total and the main conditions of the selected rooms.
class RZResvanaProcessPriceBarCell : public SSVTableViewCell
{
public:
    explicit RZResvanaProcessPriceBarCell(std::function<void()> showTermsAndConditionsPopUpDialog);

    void setResvana(const Resvana &stay);

private:
    // Links the layout's name to makeLayout(), which builds the views.
    static const SSVShippedLayout shippedLayout;

    std::shared_ptr<UIView> makeLayout();
    void onQuestionMarkAction() const;

    const std::function<void()> showConditions_;
};
