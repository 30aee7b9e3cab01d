/*
 * Runs a capture session against a simulated rear camera that shows a red picture of 40 by 30.
 * Each answer to a request for a still appends one number to a shared list, 40 for a taken picture
 * and 0 for a failure, so the tests can check both the number of answers and their kind. The
 * requests come before the camera is open, around a spell in the background, and while the session
 * is stopped or the camera is denied.
 */
#include "Platform/Pictures/CaptureSession.h"

#include "Platform/Layers/CALayer.h"
#include "Platform/Views/UIApplication.h"
#include "Support/Driver.h"

namespace {

class CaptureSessionTests : public testing::Test
{
protected:
    CaptureSessionTests()
    {
        DeviceCamera::current().rearView = QImage(40, 30, QImage::Format_RGB32);
        DeviceCamera::current().rearView.fill(Qt::red);
    }

    // Adds the picture's width to the results, or 0 after a failure.
    void capture()
    {
        session->captureStill([this](const QImage &picture, const Error &error) {
            EXPECT_EQ(bool(error), picture.isNull());
            results.push_back(picture.width());
        });
    }
    void waitForResults(size_t count)
    {
        driver.waitUntil([&] { return results.size() >= count; });
        // Waits on after the expected count is reached, so that a surplus answer would also land
        // in the results and break the comparison.
        driver.wait(0.1);
    }

    Driver driver;
    const std::shared_ptr<CaptureSession> session = std::make_shared<CaptureSession>(CameraPosition::Back);
    std::vector<int> results;
};

} // namespace

TEST_F(CaptureSessionTests, TakesStillsThatWereRequestedBeforeTheCameraIsOpen)
{
    session->start();
    capture();
    capture();
    waitForResults(2);
    EXPECT_EQ(results, (std::vector{40, 40}));
    EXPECT_EQ(session->previewLayer()->contents().size(), QSize(40, 30));
    EXPECT_EQ(DeviceCamera::current().authorization, CameraAuthorizationStatus::Authorized);
}

TEST_F(CaptureSessionTests, TakesStillsAfterWindowWasMinimised)
{
    const auto minimise = [this] {
        UIApplication::shared().setState(UIApplicationState::Background);
        driver.settle();
        driver.wait(11); // longer than a still may take
        driver.settle();
    };
    session->start();
    for (const size_t count : {1, 2}) { // the first one before the camera is open
        capture();
        minimise();
        // No answer may come in the background, so one is still missing here: 0 of 1 in the first
        // round, 1 of 2 in the second.
        EXPECT_EQ(results.size(), count - 1);
        UIApplication::shared().setState(UIApplicationState::Active);
        waitForResults(count);
    }
    EXPECT_EQ(results, (std::vector{40, 40}));

    minimise();
    session->stop();
    UIApplication::shared().setState(UIApplicationState::Active);
    capture();
    waitForResults(3);
    EXPECT_EQ(results.back(), 0);
}

TEST_F(CaptureSessionTests, ReportsOneFailureForEachStillThatIsNotTaken)
{
    capture(); // before the start
    waitForResults(1);

    session->start();
    capture();
    // Stops while the still is pending, which must answer it with a failure instead of dropping
    // it.
    session->stop();
    waitForResults(2);

    DeviceCamera::current().authorization = CameraAuthorizationStatus::Denied;
    session->start();
    capture();
    waitForResults(3);
    EXPECT_EQ(results, (std::vector{0, 0, 0}));
    EXPECT_TRUE(session->previewLayer()->contents().isNull());
}
