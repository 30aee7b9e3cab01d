#include "Core/Networking/ServersUnderTest.h"
#include "Core/Support/Identity/RequestIdentity.h"
#include "Platform/Foundation/Calendar.h"
#include "Shell/RZApplication.h"
#include "Shell/ResvanaApplication.h"
#include "Support/Driver.h"

namespace {

class FindAPlaceTests : public ServersUnderTest
{
protected:
    FindAPlaceTests()
    {
        Calendar::setNow(QDateTime(QDate(2026, 12, 30), QTime(12, 0), Calendar::zone()).toUTC());
        resvana->didFinishLaunching();
        application.setState(UIApplicationState::Active);
        driver.settle();
    }
    ~FindAPlaceTests() override
    {
        Calendar::setNow({});
        ApplicationServices::plugIn(nullptr);
    }

    RZApplication application;
    Driver driver;
    std::shared_ptr<ResvanaApplication> resvana = std::make_shared<ResvanaApplication>();
};

} // namespace

TEST_F(FindAPlaceTests, Explore)
{
    auto say = [&](const char *where) { driver.savePicture(QString("Journey, ") + where); fprintf(stderr, "%s: %s\n", where, qPrintable(driver.names().join(" | "))); };
    say("1");
    driver.tap(button("Destination or property name"));
    say("2");
    driver.find(field("Where are you going?")).type("lis");
    driver.settle();
    driver.waitUntil([this] { return !driver.sees("In progress"); });
    driver.settle();
    say("3");
    driver.tap("Lisbon");
    say("4");
    driver.tap("Saturday, 2 January 2027");
    driver.tap("Sunday, 3 January 2027");
    say("5");
    driver.tap("Select these dates");
    say("6");
    driver.wait(1.1);
    driver.waitFor("Show");
    say("7");
    driver.tap(button("Show"));
    driver.wait(1);
    say("8");
}
