#include "Core/Messaging/Threads/P2GMessageThreadsViewModel.h"
#include "Core/Networking/RZServerConfigurationManager.h"
#include "Core/Support/Identity/TestAccount.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/URLLoading/TrustedAuthorities.h"
#include "Platform/Views/UIScreen.h"
#include "Platform/Views/UIWindow.h"
#include "Support/ScrollBenchmark.h"
#include "UI/Presentation/ResvanaNavigationController.h"
#include "iPhoneUI/ViewControllers/Messaging/Thread/P2GMessageThreadViewController.h"
#include "servers/Methods/Accounts/Accounts.h"
#include "servers/Servers/StandInServers.h"
#include "servers/World/World.h"

#include <QCoreApplication>
#include <QPainter>
#include <QTemporaryDir>

namespace {

constexpr int numberOfMessages = 5000;

// A conversation of 5,000 messages. The servers run on this thread too, so only work between their events is measured.
class LongThread
{
public:
    LongThread()
    {
        // The certificate authority and the server addresses have to be in place before the
        // sign-in and the first refresh, which already talk to these servers.
        TrustedAuthorities::add(servers_.description()["certificateAuthority"].toString());
        RZServerConfigurationManager::instance().setProduction(servers_.description());
        const qint64 account = DemoAccount::ThreeStays;
        number_ = servers_.runControl("addReservation", {{"email", "three@example.com"}}).toMap()["bn"].toString();
        TestAccount::signIn(Accounts(servers_.world()).openSession(account), account);
        model = P2GMessageThreadsViewModel::sharedModel().messageThreadViewModelForThreadWithIdentifier(number_);
        model->refreshMessages();
        // The new conversation starts with one message. Once it is there, loadNewMessages has a
        // count to compare with.
        waitUntil([this] { return model->count() == 1 && !model->isRefreshingMessages(); });

        QVariantList messages;
        // Every third message comes from the guest, and the lengths vary from one to nine copies
        // of the text: index 8 gives nine, index 9 gives one.
        for (int index = 1; index <= numberOfMessages; ++index)
            messages << QVariantMap{{"id", QString::number(index)},
                                    {"sender", index % 3 ? "Hotel" : "Guest"},
                                    {"time", 1.5e9 + 600 * index},
                                    {"text", QString("Message %1. ").arg(index).repeated(1 + index % 9)}};
        write({{"values", QVariantMap{{"messages", messages}}}});
        loadNewMessages();
    }

    void write(QVariantMap arguments)
    {
        arguments["bn"] = number_;
        servers_.runControl("writeAsProperty", arguments);
    }
    void loadNewMessages() const
    {
        // Something new has to be written first. The wait has no time limit and ends only when the
        // count has risen and the download is over.
        const int before = model->count();
        model->downloadAfterMessages();
        waitUntil([&] { return model->count() > before && !model->isDownloadingMoreMessages(); });
    }

    std::shared_ptr<P2GMessageThreadViewModel> model;

private:
    static void waitUntil(const auto &condition)
    {
        // Events have to be processed while waiting, because the servers couldn't answer on this
        // thread if it slept.
        while (!condition())
            QCoreApplication::processEvents(QEventLoop::WaitForMoreEvents, 10);
    }

    // Declared before servers_, so the directory exists when the servers start and is removed only
    // after they are gone.
    const QTemporaryDir certificates_;
    StandInServers servers_{{.certificates = certificates_.path()}};
    QString number_;
};

struct Phone
{
    Phone()
    {
        UIScreen::main().resize({375, 667}, 2);
        window = std::make_shared<UIWindow>();
        window->makeKeyAndVisible();
        picture = UIScreen::main().picture();
    }
    void paint()
    {
        QPainter painter(&picture);
        UIScreen::main().paint(painter);
    }

    std::shared_ptr<UIWindow> window;
    QImage picture;
};

} // namespace

static void openLongThread(benchmark::State &state)
{
    const LongThread thread;
    Phone phone;
    const auto open = [&] {
        phone.window->setRootViewController(std::make_shared<ResvanaNavigationController>(
            std::make_shared<P2GMessageThreadViewController>(thread.model)));
        phone.paint();
    };
    open(); // the first screen of a process also loads fonts and date formats
    FrameTimes frames;
    for (auto _ : state) {
        // The old screen is taken down outside of measure, so the frame times cover only building
        // and painting the new one.
        phone.window->setRootViewController(nullptr);
        frames.measure(open);
    }
    frames.report(state);
}
BENCHMARK(openLongThread)->Iterations(30)->Unit(benchmark::kMillisecond);

static UITableView *tableIn(const UIView &view)
{
    // Looks at direct subviews only and returns null if none is a table. scrollLongThread
    // dereferences the result, so the table has to stay a direct child of the screen's view.
    for (const auto &subview : view.subviews()) {
        if (auto *table = dynamic_cast<UITableView *>(subview.get()))
            return table;
    }
    return nullptr;
}

static void scrollLongThread(benchmark::State &state)
{
    const LongThread thread;
    Phone phone;
    const auto screen = std::make_shared<P2GMessageThreadViewController>(thread.model);
    phone.window->setRootViewController(std::make_shared<ResvanaNavigationController>(screen));
    phone.paint();
    UITableView &table = *tableIn(*screen->view());
    measureScrolling(state, table, -45, [&] { phone.paint(); });
}
BENCHMARK(scrollLongThread)->Iterations(2000)->Unit(benchmark::kMillisecond);

// From the response to the changed rows.
static void mergePageIntoLongThread(benchmark::State &state)
{
    LongThread thread;
    for (auto _ : state) {
        thread.write({{"text", "One more"}});
        timespec start{};
        // The clock starts when the model reports the changed thread and stops when it reports the
        // changed messages. CPU time of this thread leaves out the time spent waiting.
        const auto begins =
            NotificationCenter::observe(P2GMessageThreadViewModelThreadChangedNotification, thread.model.get(),
                                        [&](const Notification &) { clock_gettime(CLOCK_THREAD_CPUTIME_ID, &start); });
        double seconds = 0;
        const auto ends = NotificationCenter::observe(
            P2GMessageThreadViewModelMessagesChangedNotification, thread.model.get(), [&](const Notification &) {
                timespec end{};
                clock_gettime(CLOCK_THREAD_CPUTIME_ID, &end);
                // The difference in nanoseconds may be negative: from 1 s 900,000,000 ns to 2 s
                // 100,000,000 ns it is 1 - 0.8 = 0.2 seconds.
                seconds = double(end.tv_sec - start.tv_sec) + double(end.tv_nsec - start.tv_nsec) / 1e9;
            });
        thread.loadNewMessages();
        state.SetIterationTime(seconds);
    }
}
BENCHMARK(mergePageIntoLongThread)->Iterations(30)->UseManualTime()->Unit(benchmark::kMillisecond);
