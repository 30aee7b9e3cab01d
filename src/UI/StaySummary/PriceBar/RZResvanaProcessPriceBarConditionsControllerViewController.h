#pragma once

#include "Platform/Views/UIViewController.h"

class Resvana;

// The meal plan, cancellation and prepayment policies of each selected offer.
class RZResvanaProcessPriceBarConditionsControllerViewController : public UIViewController
{
public:
    explicit RZResvanaProcessPriceBarConditionsControllerViewController(const Resvana &stay);

    void viewDidLoad() override;
    void viewDidLayoutSubviews() override;

private:
    const std::shared_ptr<UIView> conditions_;
};
