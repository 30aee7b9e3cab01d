/*
 * Drives the review form as a guest would, from the route that opens it to the review that ends up
 * on the test server. The fixture reserves a stay, opens the form above a plain page and counts
 * completions in submitted; answers, choices and texts go in through the driver, and
 * reviewOnServer shows what came out. The tests disturb that path with injected faults, closing
 * and reopening, signing in late, other languages and other window sizes. openForm has to come
 * before the helpers that answer or choose.
 */
#include "Core/Account/DemoSignIn.h"
#include "Core/Managing/StoredReservation.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Platform/Containers/Navigation/UINavigationController.h"
#include "Platform/Pictures/SavedPicture.h"
#include "Platform/TextInput/UITextField.h"
#include "Platform/Views/UIScreen.h"
#include "UI/CutOffTexts.h"
#include "UI/Navigation/FeatureRegistry.h"
#include "UI/Navigation/Routes/ReviewRoutes.h"
#include "UI/Presentation/ResvanaNavigationController.h"
#include "UI/ScreensUnderTest.h"

void installCorePhotoReviews(Lifecycle &app);
void installReviewCompose(FeatureRegistry &app);

namespace {

class ReviewComposeTests : public StoredReservation, public ScreensUnderTest
{
protected:
    ReviewComposeTests()
    {
        installCorePhotoReviews(features);
        installReviewCompose(features);
        // Runs after both installs, so that the phase can reach the features they registered.
        features.run(LaunchPhase::PlugIn);
        page->view()->setBackgroundColor(Qt::white);
        driver.open(std::make_shared<ResvanaNavigationController>(page));
    }

    void openForm()
    {
        // Nine days ago plus two nights puts the end of the stay a week back, so it can be
        // reviewed.
        reserve({{"checkin", Calendar::today().addDays(-9)}, {"nights", 2}});
        // The handler counts instead of setting a flag, so a form that completes twice is noticed.
        ASSERT_TRUE(open(*page, ReviewComposeRoute{number, stored()->reviewInvitationID, [this] { ++submitted; }}));
        driver.settle();
    }
    // Answers the question that is open. Settling lets the next question take its place before
    // another answer follows.
    void answer(const char *option)
    {
        driver.tap(option);
        driver.settle();
    }
    // The form shows a question as soon as it opens, so the rating row needn't be tapped first.
    // Six times the top answer gives a score of 10.0.
    void answerAll()
    {
        for (int question = 0; question < 6; ++question)
            answer("Great");
    }
    // The row is found by the label it has at that moment; for the guest's name that is the name
    // itself, such as "Mateo F.".
    void choose(const char *row, const char *option)
    {
        driver.tap(button(row));
        driver.tap(option);
        driver.settle();
    }
    // Both rows are required: without them Submit names them in a message and sends nothing.
    void chooseTripDetails()
    {
        choose("Purpose of your trip", "Business");
        choose("Who did you travel with?", "Friends");
    }
    // A missing review turns into an empty map, so isEmpty tells whether one has arrived.
    QVariantMap reviewOnServer() const { return onServer()["review"].toMap(); }

    FeatureRegistry features;
    const std::shared_ptr<UIViewController> page = std::make_shared<UIViewController>();
    int submitted = 0;
};

} // namespace

TEST_F(ReviewComposeTests, KeepsEverythingWhenSubmissionFails)
{
    signInToDemoAccount("member@example.com");
    openForm();
    answerAll();
    EXPECT_EQ(driver.find(button("Rate your stay")).value(), "10.0");
    driver.find(field("Sum it up in a few words")).type("Would return");
    driver.find(field("What did you like?")).type("The garden");
    driver.tap(button("Submit"));
    driver.settle();
    Driver::saveScreenshot("review-form-incomplete");
    EXPECT_TRUE(driver.sees("Please fill in: Purpose of your trip, Who did you travel with?"));
    driver.tap(button("OK"));
    EXPECT_TRUE(reviewOnServer().isEmpty());

    chooseTripDetails();
    choose("Mateo F.", "Anonymous");
    // Drops a single call, so the second Submit gets through and has to send what was entered
    // before the failure.
    injectFault({{"fault", "drop"}, {"calls", "mobile.submitReview"}, {"times", 1}});
    driver.tap(button("Submit"));
    driver.waitFor(button("OK")).tap();
    EXPECT_EQ(submitted, 0);

    driver.tap(button("Submit"));
    driver.waitUntil([&] { return submitted == 1; });
    EXPECT_EQ(onServer()["rating"], 10);
    EXPECT_EQ(reviewOnServer()["title"], "Would return");
    EXPECT_EQ(reviewOnServer()["hotel_positive"], "The garden");
    // The server has its own words for the choices: Business goes out as "business: other" and
    // Friends as "with friends".
    EXPECT_EQ(reviewOnServer()["stay_purpose"], "business: other");
    EXPECT_EQ(reviewOnServer()["stay_customer_type"], "with friends");
    // The default tells an empty name from a missing one: Anonymous has to send an empty
    // guest_name, while a review without that key would read "hidden" here.
    EXPECT_EQ(reviewOnServer().value("guest_name", "hidden"), "");
}

TEST_F(ReviewComposeTests, PhotoCanBeDeletedUntilItIsSent)
{
    signInToDemoAccount("member@example.com");
    openForm();
    answerAll();
    chooseTripDetails();
    savePicture("Balcony");
    // Polled right after Choose, when the form may not be back yet, so find runs only if the
    // button is there.
    const auto hasPhoto = [this] { return driver.sees(button("Room")) && driver.find(button("Room")).isSelected(); };
    const auto addPhoto = [&] {
        driver.tap(button("Room"));
        driver.waitFor("Balcony").tap();
        driver.waitFor(button("Choose")).tap();
        driver.waitUntil(hasPhoto);
        driver.settle();
    };
    addPhoto();
    driver.tap(button("Room"));
    driver.tap(button("Delete photo"));
    EXPECT_FALSE(hasPhoto());
    addPhoto();
    // Just the review call is dropped, so the photo can still reach the server while the review
    // fails.
    injectFault({{"fault", "drop"}, {"calls", "mobile.submitReview"}});
    driver.tap(button("Submit"));
    driver.waitFor(button("OK")).tap();
    driver.waitUntil([] { return control("listPhotoUploads")["uploads"].toList().size() == 1; });
    driver.tap(button("Room"));
    driver.settle();
    // Once uploaded, the photo can no longer be deleted, though the form goes on showing it.
    EXPECT_FALSE(driver.sees(button("Delete photo")));
    EXPECT_TRUE(hasPhoto());
}

TEST_F(ReviewComposeTests, CompletesWhenOnlyTheResponseIsLost)
{
    signInToDemoAccount("member@example.com");
    openForm();
    answerAll();
    driver.find(field("What did you like?")).type("The  garden");
    chooseTripDetails();
    // Cutting off the reply, unlike dropping the call, leaves the review stored on the server. The
    // form gets no usable answer, yet has to complete without another tap on Submit.
    injectFault({{"fault", "truncate"}, {"calls", "mobile.submitReview"}, {"times", 1}});
    driver.tap(button("Submit"));
    driver.waitUntil([&] { return submitted == 1; });
    EXPECT_FALSE(reviewOnServer().isEmpty());
}

TEST_F(ReviewComposeTests, RefreshesStayAfterDownloadThatIsOlderThanItsReview)
{
    openForm();
    answerAll();
    chooseTripDetails();
    // The delayed reply dates from before the review and so knows nothing of it. Submitting has to
    // lead to a newer download, or the stay would still count as not reviewed. The fault list is
    // empty once this one-time delay has been used.
    injectFault({{"fault", "delay"}, {"amount", 10000}, {"calls", "*getMyResvana*"}, {"times", 1}});
    AggregateResvanaCloud::instance()->refreshResvanas();
    ASSERT_TRUE(waitFor([] { return servers().faults().list().isEmpty(); })); // the response is on its way
    driver.tap(button("Submit"));
    driver.waitUntil([&] { return submitted == 1; });
    // Makes sure that the old download was still under way when the review was accepted; otherwise
    // the test would prove nothing.
    EXPECT_TRUE(AggregateResvanaCloud::instance()->isRefreshingResvanas());
    driver.waitUntil([this] { return stored()->reviewAlreadySubmitted; });
}

TEST_F(ReviewComposeTests, SentFormClosesWithScreenThatOpenedAboveIt)
{
    signInToDemoAccount("member@example.com");
    openForm();
    answerAll();
    chooseTripDetails();
    // The delay leaves time to present another screen before the reply arrives.
    injectFault({{"fault", "delay"}, {"amount", 300}, {"calls", "mobile.submitReview"}});
    driver.tap(button("Submit"));
    // Presented by the form itself, so this screen has to go as well when the sent form closes.
    page->presentedViewController()->presentViewController(std::make_shared<UIViewController>(), true);
    driver.settle();
    // Waits for more than 0, not for exactly 1, so that a second completion fails the last check
    // instead of blocking here.
    driver.waitUntil([&] { return submitted > 0; });
    driver.settle();
    EXPECT_FALSE(page->presentedViewController());
    EXPECT_EQ(submitted, 1);
}

TEST_F(ReviewComposeTests, KeepsTextsWhenStayHasAnotherReview)
{
    openForm();
    answerAll();
    driver.find(field("What did you like?")).type("The garden");
    chooseTripDetails();
    // Stores a different review while the form is open, so the form learns of it only through its
    // own submission.
    changeOnServer({{"rating", 8}, {"review", QVariantMap{{"hotel_positive", "The pool"}}}});
    driver.tap(button("Submit"));
    driver.waitFor("You have already reviewed " + stored()->hotelName);
    driver.waitUntil([this] { return stored()->reviewAlreadySubmitted; });
    driver.tap(button("OK"));
    // Another review isn't a completed submission: the handler isn't called, and the form stays
    // open with its text.
    EXPECT_EQ(submitted, 0);
    EXPECT_EQ(driver.find(field("What did you like?")).value(), "The garden");
}

TEST_F(ReviewComposeTests, CancelAsksBeforeDiscardingTexts)
{
    openForm();
    answerAll();
    driver.find(field("What did you like?")).type("The garden");
    driver.press(Qt::Key_Escape); // ends typing
    driver.settle();
    // The field has lost the keyboard, so this second Escape reaches the form and brings up the
    // question whether to discard.
    driver.press(Qt::Key_Escape);
    driver.waitFor(button("No")).tap();
    driver.settle();
    EXPECT_EQ(driver.find(field("What did you like?")).value(), "The garden");
    // The Cancel button leads to the same question as Escape; No keeps the form, Yes closes it
    // without submitting.
    driver.tap(button("Cancel"));
    driver.waitFor(button("Yes")).tap();
    driver.settle();
    EXPECT_FALSE(driver.sees(button("Submit")));
    EXPECT_EQ(submitted, 0);
}

TEST_F(ReviewComposeTests, KeepsDraftWhenScreenIsClosedFromOutside)
{
    const ExperimentVariant longTexts("ugc_native_review_form_long_text_iphone", 1);
    signInToDemoAccount("plain@example.com");
    openForm();
    // The same route is opened again each time, so whatever comes back was kept outside the closed
    // form.
    const ReviewComposeRoute form{number, stored()->reviewInvitationID, [this] { ++submitted; }};
    const auto reopen = [&] {
        page->dismissViewController(false); // as a link does, or a long break
        driver.settle();
        open(*page, form);
        driver.settle();
    };
    answer("Great");
    answer("Good");
    reopen();
    // Two of the six questions have been answered, so the form goes on with the third.
    EXPECT_TRUE(driver.sees("How was the location?"));
    for (int question = 2; question < 6; ++question)
        answer("Great");
    driver.find(field("What did you like?")).type("The garden");
    // The field called "Anonymous" already holds Paula, and typing adds to it, which gives "Paula
    // P.".
    driver.find(field("Anonymous")).type(" P.");
    chooseTripDetails();
    reopen();
    Driver::saveScreenshot("review-form-reopened");
    // Five times Great at 10 and one Good at 7.5 make 57.5, and 57.5 / 6 is shown as 9.6.
    EXPECT_EQ(driver.find(button("Rate your stay")).value(), "9.6");
    EXPECT_EQ(driver.find(field("What did you like?")).value(), "The garden");
    driver.tap(button("Submit"));
    driver.waitUntil([&] { return submitted == 1; });
    EXPECT_EQ(reviewOnServer()["hotel_positive"], "The garden");
    EXPECT_EQ(reviewOnServer()["guest_name"], "Paula P.");
    EXPECT_EQ(reviewOnServer()["stay_customer_type"], "with friends");
    reopen();
    // The draft is gone once the review has been sent, so there is no score to show.
    EXPECT_EQ(driver.find(button("Rate your stay")).value(), "...");
}

TEST_F(ReviewComposeTests, QuestionsContinueWithNextUnansweredOne)
{
    openForm();
    driver.tap(button("Rate your stay"));
    driver.settle();
    EXPECT_TRUE(driver.sees("Please answer at least one question."));

    answer("Great");
    EXPECT_FALSE(driver.sees("Please answer at least one question."));
    EXPECT_TRUE(driver.sees("How comfortable was it?"));
    // Dragging to the right goes back one question, and its answer is still marked.
    driver.drag({50, 250}, {330, 250});
    driver.settle();
    EXPECT_TRUE(driver.sees("How were the facilities?"));
    EXPECT_TRUE(driver.find("Great").isSelected());
    answer("OK");
    // OK replaces the Great given to this question, so a single answer worth 5 counts. Had both
    // been kept, the mean of 10 and 5 would show 7.5.
    EXPECT_EQ(driver.find(button("Rate your stay")).value(), "5.0");
    EXPECT_TRUE(driver.sees("How comfortable was it?"));
    driver.tap(QPointF(180, 600)); // beside the card
    driver.settle();
    EXPECT_FALSE(driver.sees("How comfortable was it?"));
    // Answers alone don't hold the form back: with no text typed, Cancel closes it without asking.
    driver.tap(button("Cancel"));
    driver.settle();
    EXPECT_FALSE(driver.sees(button("Submit")));
    EXPECT_EQ(submitted, 0);
}

TEST_F(ReviewComposeTests, SecondTapOnAnswerLeavesNextQuestionOpen)
{
    openForm();
    driver.tap(button("Rate your stay"));
    driver.settle();
    // Kept as a point because after the first tap the next question has its own "Good" to be
    // found.
    const QPointF place = driver.find("Good").frame().center();
    driver.tap(place);
    driver.settle();
    driver.tap(place);
    driver.settle();
    // This score alone isn't enough, since two Good answers would also average 7.5; the open
    // question must have nothing selected either.
    EXPECT_EQ(driver.find(button("Rate your stay")).value(), "7.5");
    EXPECT_FALSE(driver.find("Good").isSelected());
    answer("OK");
    // Good and OK make 12.5 / 2 = 6.25, shown as 6.3. If the second tap had counted as an answer,
    // 20 / 3 would show 6.7.
    EXPECT_EQ(driver.find(button("Rate your stay")).value(), "6.3");
}

TEST_F(ReviewComposeTests, ShowsSameQuestionAfterWindowIsResized)
{
    // Arabic is included for its right-to-left layout.
    for (const char *language : {"en", "ar"}) {
        speak(language);
        openForm();
        const QString great = translatedStringForTag("ios_pb_live_reviews_outstanding");
        for (int question = 0; question < 2; ++question)
            driver.tap(great);
        const QStringList thirdQuestion = driver.names();
        for (const double width : {750, 375, 320}) {
            UIScreen::main().resize({width, 667}, UIScreen::main().scale());
            driver.settle();
            // A single "Great" means that one question is in view and not parts of two; the
            // unchanged names show that it is still the third.
            EXPECT_EQ(driver.findAll(great).size(), 1u) << language << ' ' << width;
            EXPECT_EQ(driver.names(), thirdQuestion) << language << ' ' << width;
        }
        page->dismissViewController(false);
    }
}

TEST_F(ReviewComposeTests, PublishesTypedName)
{
    signInToDemoAccount("plain@example.com");
    // An empty guest_name hides the guest. A missing one makes value return "not sent", which is
    // expected when the typed name equals the profile's name, Paula.
    const QString hidden = "", profileName = "not sent";
    for (const auto &[typed, sent] :
         std::vector<std::pair<QString, QString>>{{"Paula", profileName}, {"Pau", "Pau"}, {"", hidden}}) {
        openForm();
        answerAll();
        chooseTripDetails();
        const Control name = driver.find(field("Anonymous"));
        EXPECT_EQ(name.value(), "Paula");
        name.tap();
        // Selects and deletes the whole name, so that the typed one replaces Paula instead of
        // being added to it.
        driver.press(Qt::Key_A, Qt::ControlModifier);
        driver.press(Qt::Key_Backspace);
        driver.type(typed);
        driver.tap(button("Submit"));
        // Reading the count also sets it back to 0, so the next round waits for its own
        // completion.
        driver.waitUntil([&] { return std::exchange(submitted, 0) == 1; });
        EXPECT_EQ(reviewOnServer().value("guest_name", profileName), sent) << qPrintable(typed);
    }
}

TEST_F(ReviewComposeTests, NameIsChosenAfterSigningInWithUnsentReview)
{
    const QString hidden = "", profileName = "not sent", member = "member@example.com";
    // The first value is typed while signed out, the second chosen after signing in, and the
    // choice wins: "Ann B." followed by Anonymous sends an empty name, and choosing the profile's
    // name sends none.
    const std::tuple<QString, const char *, QString> cases[] = {{"Ann B.", "Anonymous", hidden},
                                                                {"", "Mateo F.", profileName}};
    for (const auto &[typed, chosen, sent] : cases) {
        openForm();
        answerAll();
        driver.find(field("Anonymous")).type(typed);
        driver.find(field("What did you like?")).type("The garden");
        chooseTripDetails();
        const ReviewComposeRoute form{number, stored()->reviewInvitationID, [this] { ++submitted; }};
        page->dismissViewController(false); // as a link does, or a long break
        driver.settle();
        // The draft was written without an account and has to be there for the member who signs in
        // now.
        signInToDemoAccount(member);
        open(*page, form);
        driver.settle();
        choose("Mateo F.", chosen);
        driver.tap(button("Submit"));
        driver.waitUntil([&] { return std::exchange(submitted, 0) == 1; });
        // Looked up under the member's email, because the stay was reserved before the sign-in.
        const QVariantMap review = control("listReservations", {{"email", member}})[number].toMap()["review"].toMap();
        EXPECT_EQ(review["hotel_positive"], "The garden");
        EXPECT_EQ(review.value("guest_name", profileName), sent) << qPrintable(typed);
        page->dismissViewController(false);
        // The next round has to start its form signed out again.
        RZUserProfileService::instance().logout();
    }
}

TEST_F(ReviewComposeTests, EncouragesLongTexts)
{
    const ExperimentVariant longTexts("ugc_native_review_form_long_text_iphone", 1);
    openForm();
    answerAll();
    const QString fewWords = "A sentence or two helps other guests.", moreWords = "Good start. Is there anything else?";
    EXPECT_EQ(driver.findAll(fewWords).size(), 2u);
    // 50 characters are enough to move this text on to the second hint, while the untouched one
    // keeps the first.
    driver.find(field("What did you like?")).type(QString(50, u'x'));
    driver.settle();
    EXPECT_EQ(driver.findAll(fewWords).size(), 1u);
    EXPECT_TRUE(driver.sees(moreWords));
    EXPECT_FALSE(driver.find(button("Previous")).isEnabled());
    // Next hands the keyboard to the following field, so the typing below needs no tap.
    driver.tap(button("Next"));
    driver.type("Noise");
    EXPECT_EQ(driver.find(field("What could be better?")).value(), "Noise");
}

TEST_F(ReviewComposeTests, CanCloseWhileAnotherFieldTakesKeyboard)
{
    openForm();
    answerAll();
    driver.find(field("What did you like?")).type("The garden");
    // The form goes away while its text still has the keyboard, so the new field gets it only if
    // the old one lets go.
    page->dismissViewController(false); // as a link does
    const auto search = std::make_shared<UITextField>();
    search->setFrame({20, 100, 200, 40});
    page->view()->addSubview(search);
    EXPECT_TRUE(search->becomeFirstResponder());
    driver.type("Lisbon");
    EXPECT_EQ(search->text(), "Lisbon");
}

TEST_F(ReviewComposeTests, FitsInEachLanguage)
{
    for (const char *language : {"de", "fr", "ar", "ja"}) {
        speak(language);
        openForm();
        // Comparing with an empty list makes a failure print the texts that are cut off.
        EXPECT_EQ(cutOffTexts(*driver.window()), QStringList()) << language;
        page->dismissViewController(false);
    }
}

TEST_F(ReviewComposeTests, KeepsAnswersWhenLanguageChanges)
{
    signInToDemoAccount("member@example.com");
    openForm();
    answerAll();
    chooseTripDetails();
    driver.find(field("Sum it up in a few words")).type("Would return");
    // The form is open and filled in, so its labels have to change around values that stay.
    speak("de");
    driver.settle();
    Driver::saveScreenshot("review-form-german");
    EXPECT_FALSE(driver.sees("Purpose of your trip"));
    driver.tap(button("Absenden"));
    driver.waitUntil([&] { return submitted == 1; });
    EXPECT_EQ(reviewOnServer()["title"], "Would return");
}

TEST_F(ReviewComposeTests, ShowsOptionThatIsChosenAfterLanguageHasChanged)
{
    openForm();
    answerAll();
    driver.tap(button("Purpose of your trip"));
    driver.settle();
    speak("de");
    driver.settle();
    // The open list still shows the English words, but the row has to show the choice in German.
    driver.tap("Leisure");
    driver.settle();
    EXPECT_TRUE(driver.sees("Freizeit"));
}
