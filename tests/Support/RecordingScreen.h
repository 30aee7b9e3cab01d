/*
 * Appends a line to the caller's list at each appearance callback, such as "Home comes" and later
 * "Home is there", so the order of the callbacks can be compared as text.
 */
#pragma once

#include "Platform/Views/UIViewController.h"

#include <QStringList>

// A controller that records its appearance callbacks in a list.
class RecordingScreen : public UIViewController
{
public:
    RecordingScreen(const QString &name, QStringList &events) : events_(events) { setTitle(name); }

    void viewWillAppear(bool) override { events_ << title() + " comes"; }
    void viewDidAppear(bool) override { events_ << title() + " is there"; }
    void viewWillDisappear(bool) override { events_ << title() + " goes"; }
    void viewDidDisappear(bool) override { events_ << title() + " is gone"; }

private:
    // Borrowed, so the list must outlive the controller. Several controllers can share one list.
    QStringList &events_;
};
