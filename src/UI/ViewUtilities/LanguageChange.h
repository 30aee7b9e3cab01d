#pragma once

#include "Platform/Views/UIViewController.h"

// A screen that reads its texts anew when the language of the application has changed.
class LanguageChanging
{
public:
    virtual ~LanguageChanging() = default;
    virtual void languageChange() = 0;
};

// Tells the controller; a navigation controller tells the first one of its stack.
void languageChange(UIViewController &controller);
