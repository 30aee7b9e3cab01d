#pragma once

#include "Platform/Views/UIViewController.h"

// Shows the forms that the profile's sections open: pushed on tablets, presented on phones.
class RZUserProfileViewControllerPresenter : public Object
{
public:
    // `screen` holds the sections, and must outlive this object.
    explicit RZUserProfileViewControllerPresenter(UIViewController &screen) : screen_(screen) {}

    void presentViewControllerForDataSource(const std::shared_ptr<UIViewController> &form);
    // Static, because a form can outlive the screen under it.
    static void dismissViewControllerForDataSource(UIViewController &form);

private:
    UIViewController &screen_;
};
