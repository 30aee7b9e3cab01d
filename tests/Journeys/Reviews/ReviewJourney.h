/*
 * Fills in the review form in two steps: answerAllQuestions() comes first, then
 * describeTripAndSubmit() adds the purpose and company of the trip and submits.
 */
#pragma once

#include "Journeys/Stays/TripsJourney.h"

// For journeys through the review form.
class ReviewJourney : public TripsJourney
{
protected:
    void answerAllQuestions()
    {
        for (int question = 0; question < 6; ++question) {
            driver.tap("Great");
            // Lets the form move on, so that the next tap meets the following question.
            driver.settle();
        }
    }

    void describeTripAndSubmit()
    {
        driver.tap(button("Purpose of your trip"));
        driver.tap("Leisure");
        driver.tap(button("Who did you travel with?"));
        driver.tap("Friends");
        screenshot("review");
        driver.tap(button("Submit"));
    }
};
