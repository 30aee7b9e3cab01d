#pragma once

#include "Core/Networking/ServersUnderTest.h"
#include "Core/Stores/Reservations/AggregateResvanaCloud.h"
#include "Core/Tracking/AnalyticsSink.h"
#include "Platform/Views/UIViewController.h"
#include "UI/Navigation/RZUI.h"
#include "UI/Navigation/Router.h"
#include "UI/ScreensUnderTest.h"

// Fixture with one screen, which records the routes that are opened from it.
class NotificationsUI : public ServersUnderTest, protected ScreensUnderTest
{
protected:
    NotificationsUI() { show(screen); }
    ~NotificationsUI() override { RZUI::plugIn(nullptr); }

    void show(const std::shared_ptr<UIViewController> &visible)
    {
        RZUI::plugIn(std::make_shared<OneScreen>(visible));
        driver.open(visible);
    }
    template <class Route>
    void provide(std::function<QString(const Route &)> describe)
    {
        // The function captures this and writes to opened, so it must not run once the fixture is
        // gone. The subscription is kept in routes_, which is declared after opened and therefore
        // destroyed before it.
        routes_.push_back(provideRoute<Route>([this, describe](UIViewController &, const Route &route) {
            opened << describe(route);
            return true;
        }));
    }
    static QStringList trackedActions()
    {
        QStringList actions;
        // An event without an action still adds an empty string, so positions in the list match
        // those of the recorded events.
        for (const QVariantMap &event : AnalyticsSink::shared().recorded(AnalyticsSink::Kind::Event))
            actions << event["action"].toString();
        return actions;
    }

    const std::shared_ptr<UIViewController> screen = std::make_shared<UIViewController>();
    QStringList opened;

private:
    class OneScreen : public RZUI
    {
    public:
        explicit OneScreen(std::shared_ptr<UIViewController> screen) : screen_(std::move(screen)) {}
        // There is nothing to close, so the next step runs at once, within the caller's own call.
        void closeScreens(std::function<void()> next) override { next(); }
        void closeHiddenScreens() override {}
        void closeModalScreens(const std::function<void()> &closed) override { closed(); }
        void openHomePage() override {}
        bool openScreen(const QString &) override { return true; }
        void present(const std::shared_ptr<UIViewController> &) override {}
        void replaceHomePage(const std::shared_ptr<UIViewController> &) override {}
        std::shared_ptr<UIViewController> visibleScreen() const override { return screen_; }
        std::shared_ptr<UIViewController> homePage() const override { return screen_; }
        bool isUserBusy() const override { return false; }
        StartSearch *startSearch() const override { return nullptr; }

    private:
        const std::shared_ptr<UIViewController> screen_;
    };

    std::vector<Subscription> routes_;
};
