/*
 * Lets an owner follow and veto what happens in a search bar. Every method has a default, so an
 * implementer overrides only what it needs, and the questions are answered with yes.
 */
#pragma once

#include "Platform/TextInput/Editing/TextRange.h"

class UISearchBar;

class UISearchBarDelegate
{
public:
    virtual ~UISearchBarDelegate() = default;
    virtual bool searchBarShouldBeginEditing(UISearchBar &) { return true; }
    virtual void searchBarTextDidBeginEditing(UISearchBar &) {}
    virtual bool searchBarShouldEndEditing(UISearchBar &) { return true; }
    virtual void searchBarTextDidEndEditing(UISearchBar &) {}
    /* Asked before the edit is made; false goes back to the text field as a refusal. */
    virtual bool searchBarShouldChangeTextInRange(UISearchBar &, const TextRange &, const QString & /*replacement*/)
    {
        return true;
    }
    virtual void searchBarTextDidChange(UISearchBar &, const QString & /*text*/) {}
    virtual void searchBarSearchButtonClicked(UISearchBar &) {}
    virtual void searchBarCancelButtonClicked(UISearchBar &) {}
    virtual void searchBarSelectedScopeButtonIndexDidChange(UISearchBar &, int /*index*/) {}
};
