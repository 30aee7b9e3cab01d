#pragma once

class UIViewController;

// For controllers that show their texts anew when the application speaks another language.
class TranslatedScreen
{
public:
    virtual ~TranslatedScreen() = default;
    virtual void languageChange() = 0;
};

// Tells a controller that it does now. A navigation controller tells its first screen.
void languageChange(UIViewController &controller);
