#pragma once

#include "Journeys/Account/AccountJourney.h"
#include "Walker/Books.h"
#include "Walker/Dice.h"

#include <map>

class AccessibleControls;
class AccessibleView;
class Errand;

// Uses the whole application at random through its accessibility interface, with random settings and server faults.
// Hasty walks also use fingers. Prints each step before taking it, so that the log of a crash shows them.
class Walker : public AccountJourney
{
protected:
    // Odd seeds walk on a phone, even ones on a tablet.
    // A hasty walk doesn't always wait for responses. What it finds may depend on the speed of the machine.
    Walker(unsigned seed, bool isHasty);
    ~Walker() override;

    void start();
    void takeStep();
    // Leaves all open screens. Fails the test if one can't be left.
    void returnToStart();
    // Fails the test if the application and the servers disagree on what the traveller has done.
    void compareBooks();

private:
    void useControl();
    void use(AccessibleView &control);
    void perform(AccessibleView &control, const QString &action);
    void typeInto(AccessibleView &field, const QString &text);

    struct Place
    {
        QString name; // for the log
        QPointF point;
    };
    static Place placeOf(const AccessibleView &control);
    Place drawPlaceBeside(const Place &control);
    void useFingers(const Place &control);
    void scroll();
    void goBack();

    void changeWindow();
    void changeLanguage();
    void changeTextSize();
    void changeCurrency();
    void changeServers();
    void changeConnection();
    void changeApplication();
    void changeAccount();
    void changeTime();

    // What comes from outside, at any time.
    void openSomething();
    QString drawLink(); // may be empty
    QString linkToStay(bool isToProperty);
    QString linkToReservation(bool isForManaging);
    void tapNotification();

    // Something that the traveller wants to get done, with responses that may get lost.
    void runErrand();
    void pursue(const Errand &errand);
    void turnWheel();
    bool fillIn(const AccessibleControls &controls);

    void leaveScreens();
    void report(const QString &step);
    void observeSearches();
    void signInAs(const QString &name);
    QStringList ownReservations(bool canBeChanged);
    void waitForResponses();
    void expectSoundScreen();
    void expectFewClosedScreens();

    Dice dice_;
    const bool isOnTablet_;
    const bool isHasty_;
    int steps_ = 0;
    std::map<QString, int> uses_; // by role and name of the control
    std::optional<Books> books_;
    QStringList usersSinceIdle_; // requests that were sent before a sign-out arrive after it
    QString offersWhenSearched_;
    Subscription searches_;
    int notes_ = 0; // makes each message unique
};
