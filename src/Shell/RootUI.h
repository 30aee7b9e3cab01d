#pragma once

#include "UI/Navigation/RZUI.h"

// What the application delegate needs of the phone's and the tablet's root UI, and what the two have in common.
class RootUI : public RZUI
{
public:
    virtual std::shared_ptr<UIViewController> rootViewController() const = 0;
    // A new session starts.
    virtual void resetAppData();
    virtual void languageChange() = 0;

    void hideModalScreens() override;
    std::shared_ptr<UIViewController> visibleScreen() const override;
    StartSearch *startSearch() const override;
};
