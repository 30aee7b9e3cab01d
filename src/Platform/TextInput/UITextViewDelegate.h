/*
 * Adds questions and reports about text editing to the scroll view's delegate, so one object can
 * serve both. The defaults allow everything and do nothing, which lets an implementation override
 * just the calls it needs.
 */
#pragma once

#include "Platform/Scrolling/UIScrollView.h"
#include "Platform/TextInput/Editing/TextRange.h"

#include <QUrl>

class UITextView;

class UITextViewDelegate : public UIScrollViewDelegate
{
public:
    virtual bool textViewShouldBeginEditing(UITextView &) { return true; }
    virtual void textViewDidBeginEditing(UITextView &) {}
    virtual bool textViewShouldEndEditing(UITextView &) { return true; }
    virtual void textViewDidEndEditing(UITextView &) {}
    virtual bool textViewShouldChangeTextInRange(UITextView &, const TextRange &, const QString & /*replacement*/)
    {
        return true;
    }
    virtual void textViewDidChange(UITextView &) {}
    virtual void textViewDidChangeSelection(UITextView &) {}
    // Return false if the delegate handles the link itself.
    virtual bool textViewShouldInteractWithURL(UITextView &, const QUrl &, const TextRange &) { return true; }
};
