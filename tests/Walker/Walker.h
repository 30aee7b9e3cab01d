#pragma once

#include "Journeys/Account/AccountJourney.h"
#include "Walker/Dice.h"

#include <map>

class AccessibleView;

// Uses the whole application at random through its accessibility interface, with random settings and server faults.
// Prints each step before taking it, so that the log of a crash shows them.
class Walker : public AccountJourney
{
protected:
    // A hasty walk doesn't always wait for responses. What it finds may depend on the speed of the machine.
    Walker(unsigned seed, bool isHasty);

    void start();
    void takeStep();
    // Leaves all open screens. Fails the test if one can't be left.
    void returnToStart();

private:
    void useControl();
    void use(AccessibleView &control);
    void scroll();
    void goBack();
    void changeWindow();
    void changeLanguage();
    void changeTextSize();
    void changeServers();
    void changeApplication();

    void report(const QString &step);
    void waitForResponses();
    void expectSoundScreen();
    void expectFewClosedScreens();

    Dice dice_;
    const bool isHasty_;
    int steps_ = 0;
    std::map<QString, int> uses_; // by role and name of the control
};
