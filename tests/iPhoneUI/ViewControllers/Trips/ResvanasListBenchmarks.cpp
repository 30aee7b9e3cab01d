/*
 * Measures how long the reservations list takes to open and to scroll with 500 reservations. Both
 * benchmarks build a ReservationsOnPhone, which fills the store, sets up a phone-sized screen and
 * paints into one reused picture.
 */
#include "Core/Localization/ResvanaI18N.h"
#include "Core/Stores/Reservations/AggregateResvanaCloud.h"
#include "Core/Stores/Reservations/StoredReservations.h"
#include "Platform/Views/UIScreen.h"
#include "Platform/Views/UIWindow.h"
#include "Support/ScrollBenchmark.h"
#include "UI/ViewUtilities/ViewTree.h"
#include "iPhoneUI/ViewControllers/Trips/List/ResvanasListViewController.h"

#include <QCoreApplication>

namespace {

// A phone whose store holds 500 reservations.
class ReservationsOnPhone
{
public:
    ReservationsOnPhone()
    {
        ResvanaI18N::setCurrentLanguageCode(LanguageCode("en"));
        // Being static, this saves the reservations once per process, however often a phone is
        // constructed.
        static const Error saving = storeReservations(EncryptedDictionary(ResvanaCloudsDomain, "DeviceResvanas"), 500);
        // The reservations arrive through the event loop, so it is run until some are there. If
        // saving failed, none may ever come, and the loop is skipped.
        while (!saving && AggregateResvanaCloud::instance()->resvanas().empty())
            QCoreApplication::processEvents();
        UIScreen::main().resize({375, 667}, 2);
        // Taken after the resize, so that the picture fits the new screen.
        picture_ = UIScreen::main().picture();
        window_ = std::make_shared<UIWindow>();
        window_->makeKeyAndVisible();
    }

    UITableView &openList()
    {
        const auto list = std::make_shared<ResvanasListViewController>();
        window_->setRootViewController(list);
        paint();
        // The list is a local pointer, so the table lives on through window_. The next openList
        // replaces the root controller, and the earlier reference shouldn't be used after that.
        return *subviewOfClass<UITableView>(*list->view());
    }

    void paint() { UIScreen::main().refresh(picture_); }

private:
    std::shared_ptr<UIWindow> window_;
    QImage picture_;
};

} // namespace

static void open500Reservations(benchmark::State &state)
{
    ReservationsOnPhone phone;
    for (auto _ : state)
        phone.openList();
    state.counters["rows"] = phone.openList().numberOfRowsInSection(0);
}
BENCHMARK(open500Reservations)->Unit(benchmark::kMillisecond);

static void scroll500Reservations(benchmark::State &state)
{
    ReservationsOnPhone phone;
    UITableView &table = phone.openList();
    measureScrolling(state, table, 45, [&] { phone.paint(); });
}
BENCHMARK(scroll500Reservations)->Iterations(5000)->Unit(benchmark::kMillisecond);
