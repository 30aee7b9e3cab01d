/*
 * Lets another object veto or follow the editing of a UITextField. The questions return true by
 * default and the reports do nothing, so an implementation overrides just the calls it needs, and
 * leaving one out doesn't block editing.
 */
#pragma once

#include "Platform/TextInput/Editing/TextRange.h"

class UITextField;

class UITextFieldDelegate
{
public:
    virtual ~UITextFieldDelegate() = default;
    virtual bool textFieldShouldBeginEditing(UITextField &) { return true; }
    virtual void textFieldDidBeginEditing(UITextField &) {}
    virtual bool textFieldShouldEndEditing(UITextField &) { return true; }
    virtual void textFieldDidEndEditing(UITextField &) {}
    virtual bool textFieldShouldChangeCharactersInRange(UITextField &, const TextRange &,
                                                        const QString & /*replacement*/)
    {
        return true;
    }
    virtual bool textFieldShouldClear(UITextField &) { return true; }
    virtual bool textFieldShouldReturn(UITextField &) { return true; }
};
