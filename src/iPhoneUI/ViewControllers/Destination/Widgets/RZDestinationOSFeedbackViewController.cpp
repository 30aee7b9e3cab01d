/*
 * Shows a feedback row until the user has answered once, and passes the answer on. The constructor
 * decides whether there is a row at all; the row then calls feedbackCellIsUseful, which stores the
 * answer and either thanks the user or opens a feedback form. Both ways leave the section empty.
 */
#include "iPhoneUI/ViewControllers/Destination/Widgets/RZDestinationOSFeedbackViewController.h"

#include "Core/Support/Storage/KeyValueStorage.h"
#include "Core/Tracking/RZCrashlyticsWrapper.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "UI/Feedback/FeaturePoll.h"
#include "UI/Feedback/RZSendFeedbackViewController.h"

static const QString feedbackKey = QStringLiteral("DestinationOSFeedbackKey");
static const QString polledFeature = QStringLiteral("destination_os");

RZDestinationOSFeedbackViewController::RZDestinationOSFeedbackViewController(std::shared_ptr<RZCompletedResvana> stay)
    : RZDestinationOSWidgetController(std::move(stay))
{
    // What counts is that a value is stored, not which one: a stored false also keeps the row
    // away.
    if (KeyValueStorage::defaultStorage().objectForKey(feedbackKey).isValid())
        return;
    const auto cell = std::make_shared<RZFeedbackTableViewCell>();
    cell->setDelegate(this);
    setCells({cell});
}

void RZDestinationOSFeedbackViewController::feedbackCellIsUseful(RZFeedbackTableViewCell &cell, bool isUseful)
{
    constexpr auto experiment = "destos_feedback_above_weather_iphone";
    trackStage(1, experiment);
    trackCustomGoal(1, experiment);
    // Stored before the branches, so the question stays answered even if the form is closed
    // unsent.
    KeyValueStorage::defaultStorage().storeObject(isUseful, feedbackKey);
    if (isUseful) {
        sendToPollFeature(polledFeature, true);
        cell.showThankYouDuration(1, guarded(this, [this](bool) { setCells({}); }));
        return;
    }
    RZCrashlyticsWrapper::setSelector("showFeedbackViewForNegativeFeedback", *this);
    setCells({});
    // Presented from the screen that contains this widget, so the widget must have a parent by
    // then.
    presentSendFeedback(*parentViewController(), std::make_shared<RZSendFeedbackViewController>(polledFeature, false));
}
