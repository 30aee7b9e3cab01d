#pragma once

#include "Platform/Views/UIViewController.h"

class UIButton;
class UIToolbar;

// A toolbar in the brand's colour that follows the language and the search results.
class RZToolbarController : public UIViewController
{
public:
    static constexpr double barHeight = 60;

    RZToolbarController();

    UIToolbar &toolbar() const { return *toolbar_; }

    void loadView() override;
    void viewDidLoad() override;
    void viewWillLayoutSubviews() override;

protected:
    // A filled square for a symbol.
    static std::shared_ptr<UIButton> makeBlueButton();
    static std::shared_ptr<UIButton> makeClearToolbarButton();

    virtual void didChangeRelevant() {}

private:
    const std::shared_ptr<UIToolbar> toolbar_;
    Subscription resultsChanges_;
};
