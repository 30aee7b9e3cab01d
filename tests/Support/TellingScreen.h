/*
 * Writes each appearance callback into a list that the caller owns, with the title in front, such
 * as "Home goes" and then "Home is gone". Controllers that share a list show how their callbacks
 * interleave.
 */
#pragma once

#include "Platform/Views/UIViewController.h"

#include <QStringList>

// A controller that records its appearance callbacks in a list.
class TellingScreen : public UIViewController
{
public:
    TellingScreen(const QString &name, QStringList &heard) : heard_(heard) { setTitle(name); }

    void viewWillAppear(bool) override { heard_ << title() + " comes"; }
    void viewDidAppear(bool) override { heard_ << title() + " is there"; }
    void viewWillDisappear(bool) override { heard_ << title() + " goes"; }
    void viewDidDisappear(bool) override { heard_ << title() + " is gone"; }

private:
    // Only a reference, so the list has to exist for as long as the controller does.
    QStringList &heard_;
};
