/*
 * Declares the summary row for the chosen card. It can be reused, as show() replaces the image,
 * the text and the spoken label.
 */
#pragma once

#include "Platform/Controls/UIImageView.h"
#include "iPhoneUI/ViewControllers/InstantReservation/Cells/RZBookInstantlyCell.h"

class CreditCard;

class RZBookInstantlyCreditCardCell : public RZBookInstantlyCell
{
public:
    RZBookInstantlyCreditCardCell();

    void show(const CreditCard &card);

private:
    const std::shared_ptr<UIImageView> imageView_ = std::make_shared<UIImageView>();
    const std::shared_ptr<UILabel> creditCardNumberLabel_;
};
