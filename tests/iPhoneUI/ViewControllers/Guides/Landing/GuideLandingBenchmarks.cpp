/*
 * Times the opening of a guide's landing page, from building the controllers to the drawn frame.
 * Both page classes run through the same template, so their times can be compared.
 */
#include "Core/Guides/Store/SampleGuide.h"
#include "Platform/Views/UIApplication.h"
#include "Platform/Views/UIScreen.h"
#include "Platform/Views/UIWindow.h"
#include "UI/Presentation/ResvanaNavigationController.h"
#include "iPhoneUI/ViewControllers/Guides/Landing/RZGuideLandingPageViewController.h"
#include "iPhoneUI/ViewControllers/Guides/Landing/Tabs/RZGuideLandingPageVariantViewController.h"

#include <benchmark/benchmark.h>

// Reads a stored guide with 500 places and shows its first frame. The budget is 50 ms.
template <class Page>
static void openGuide(benchmark::State &state)
{
    UIApplication application;
    const auto window = std::make_shared<UIWindow>();
    window->makeKeyAndVisible();
    // The picture is fetched once, before the timed loop, and reused for each frame.
    QImage screen = UIScreen::main().picture();
    for (auto _ : state) {
        // The sample guide is made inside the loop, so reading it counts towards the time.
        window->setRootViewController(
            std::make_shared<ResvanaNavigationController>(std::make_shared<Page>(sampleGuide(500))));
        UIScreen::main().refresh(screen);
    }
}
BENCHMARK(openGuide<RZGuideLandingPageViewController>)->Unit(benchmark::kMillisecond);
BENCHMARK(openGuide<RZGuideLandingPageVariantViewController>)->Unit(benchmark::kMillisecond);
