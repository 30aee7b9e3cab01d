#pragma once

class UITableView;
class UIViewController;

// For controllers that reload their texts when the language changes.
class TranslatedScreen
{
public:
    virtual ~TranslatedScreen() = default;
    virtual void languageChange() = 0;
};

// Notifies a controller of a language change. A navigation controller forwards it to its screens.
void languageChange(UIViewController &controller);

// For a table whose rows are made from translated texts: reloads it when the language changes.
void reloadWithLanguage(UITableView &table);

// For a screen whose viewDidLoad() only fills its view, and can do so again: calls it when the language changes.
void reloadWithLanguage(UIViewController &screen);
