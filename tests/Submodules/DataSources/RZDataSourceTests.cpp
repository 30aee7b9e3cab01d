/*
 * Tests how data sources load: their states, late results, threads and containers. Loaded keeps
 * the handle of the load it started, so a test decides when and how that load ends. Listener
 * stands in for the table's delegate, and records what it is told in order. A load can be
 * overtaken by a newer one or by a reset, after which its handle has no effect.
 */
#include "DataSources/RZComposedDataSource.h"

#include "Texts.h"

#include <gmock/gmock.h>

#include <QCoreApplication>

#include <thread>

using testing::ElementsAre;

namespace {

// Records the loading callbacks.
class Listener : public Object, public RZDataSourceDelegate
{
public:
    void dataSourceWillLoadContent(RZDataSource &) override { heard.append("will load"); }
    void dataSourceDidLoadContentWithError(RZDataSource &, const Error &error) override
    {
        heard.append(error ? "failed" : "loaded");
    }
    // The delegate has to run the update itself, or the new content would never be applied. The
    // second function isn't called.
    void dataSourcePerformBatchUpdate(RZDataSource &, const std::function<void()> &update,
                                      const std::function<void()> &) override
    {
        heard.append("changes");
        update();
    }
    // Hands over itself, so that a test can tell which object performed the block.
    void dataSourcePerformBlock(RZDataSource &, const std::function<void(Object &)> &block) override { block(*this); }

    QStringList heard;
};

class Loaded : public Texts
{
public:
    using Texts::Texts;
    // Each call replaces the handle, so a test that needs the earlier one must copy it first.
    void loadContent() override
    {
        ++loads;
        loadContentWithBlock([this](const std::shared_ptr<RZLoading> &started) { loading = started; });
    }
    // Keeps a refused change of state, for instance as "Initial > ErrorState", so that a test can
    // check that there was none.
    QString missingTransitionFromState(const QString &state, const QString &toState) override
    {
        refused = state + " > " + toState;
        return {};
    }

    std::shared_ptr<RZLoading> loading;
    int loads = 0;
    QString refused;
};

const Error noConnection("Network", 1);

} // namespace

TEST(DataSourceTests, TransitionsThroughLoadingStates)
{
    const auto source = std::make_shared<Loaded>();
    const auto listener = std::make_shared<Listener>();
    source->setDelegate(listener);
    EXPECT_EQ(source->loadingState(), "Initial");

    source->loadContent();
    EXPECT_EQ(source->loadingState(), "LoadingState");
    EXPECT_TRUE(source->obscuredByPlaceholder());
    // The block receives the source that was loaded, which makes the cast to Texts valid.
    source->loading->updateWithContent([](RZDataSource &self) { static_cast<Texts &>(self).sections = {{"a"}}; });
    EXPECT_EQ(source->loadingState(), "LoadedState");
    EXPECT_EQ(source->numberOfSections(), 1);
    EXPECT_THAT(listener->heard, ElementsAre("will load", "changes", "loaded"));

    // Content is present now, so loading again refreshes it in view instead of covering it with a
    // placeholder.
    source->loadContent();
    EXPECT_EQ(source->loadingState(), "RefreshingState");
    EXPECT_FALSE(source->shouldDisplayPlaceholder());
    source->loading->doneWithError(noConnection);
    EXPECT_EQ(source->loadingState(), "ErrorState");
    EXPECT_EQ(source->loadingError(), noConnection);
    EXPECT_EQ(source->refused, "");
}

TEST(DataSourceTests, IgnoresStaleAndDuplicateResults)
{
    const auto source = std::make_shared<Loaded>();
    const auto add = [](RZDataSource &self) { static_cast<Texts &>(self).sections.push_back({"a"}); };
    source->loadContent();
    // Copied because the next loadContent() overwrites the source's handle.
    const auto old = source->loading;
    source->loadContent();
    EXPECT_FALSE(old->isCurrent());
    old->updateWithContent(add);
    EXPECT_EQ(source->loadingState(), "LoadingState");

    // Only the first result of a load counts. The repeated update would add a second section and
    // the error would change the state, but neither happens.
    source->loading->updateWithContent(add);
    source->loading->updateWithContent(add);
    source->loading->doneWithError(noConnection);
    EXPECT_EQ(source->numberOfSections(), 1);
    EXPECT_EQ(source->loadingState(), "LoadedState");

    source->loadContent();
    // A reset drops the running load, but keeps the section already there.
    source->resetContent();
    EXPECT_EQ(source->loadingState(), "Initial");
    source->loading->updateWithContent(add);
    EXPECT_EQ(source->numberOfSections(), 1);
    EXPECT_EQ(source->loadingState(), "Initial");
}

TEST(DataSourceTests, DefersUpdatesWhilePlaceholderIsShown)
{
    const auto source = std::make_shared<Loaded>();
    source->loadContent();
    // The update is held back while the placeholder covers the content, hence 0 sections. It is
    // applied when the next load ends with done(), which brings no update of its own.
    source->loading->updateWithNoContent([](RZDataSource &self) { static_cast<Texts &>(self).sections = {{"none"}}; });
    EXPECT_EQ(source->loadingState(), "NoContentState");
    EXPECT_EQ(source->numberOfSections(), 0);
    source->loadContent();
    source->loading->done();
    EXPECT_EQ(source->numberOfSections(), 1);
}

TEST(DataSourceTests, BlocksBackgroundThreadUntilResultIsApplied)
{
    const auto source = std::make_shared<Loaded>();
    source->loadContent();
    std::atomic<bool> isDone = false;
    int sectionsSeen = 0;
    std::thread other([&] {
        // Returns only after the main thread has applied the block, so the section can be read
        // right after it.
        source->loading->updateWithContent([](RZDataSource &self) { static_cast<Texts &>(self).sections = {{"a"}}; });
        sectionsSeen = int(source->sections.size());
        isDone = true;
    });
    // The main thread must keep processing events until the other one is done. Joining first would
    // leave both waiting for each other.
    while (!isDone)
        QCoreApplication::processEvents(QEventLoop::AllEvents, 5);
    other.join();
    EXPECT_EQ(sectionsSeen, 1);
}

TEST(DataSourceTests, CoalescesLoadRequests)
{
    const auto source = std::make_shared<Loaded>();
    // Two requests in the same turn lead to one load, which starts later from the event loop.
    source->setNeedsLoadContent();
    source->setNeedsLoadContent();
    EXPECT_EQ(source->loads, 0);
    for (int turn = 0; turn < 20; ++turn)
        QCoreApplication::processEvents(QEventLoop::AllEvents, 1);
    EXPECT_EQ(source->loads, 1);
}

TEST(DataSourceTests, ContainerAggregatesChildLoadingStates)
{
    const auto root = std::make_shared<RZComposedDataSource>();
    const auto listener = std::make_shared<Listener>();
    const auto first = std::make_shared<Loaded>(), second = std::make_shared<Loaded>();
    root->setDelegate(listener);
    root->addDataSource(first);
    root->addDataSource(second);
    root->loadContent();
    // The root stays in its loading state until the last child is done, and covers even the child
    // that has finished. Then one failed child is enough for ErrorState, though the other loaded.
    first->loading->doneWithError(noConnection);
    EXPECT_EQ(root->loadingState(), "LoadingState");
    EXPECT_TRUE(first->obscuredByPlaceholder());
    second->loading->done();
    EXPECT_EQ(root->loadingState(), "ErrorState");
    // Two starts and two ends: the children's callbacks reach the listener through the root.
    EXPECT_THAT(listener->heard, ElementsAre("will load", "will load", "failed", "loaded"));

    Object *performer = nullptr;
    second->notifyPerformBlock([&](Object &object) { performer = &object; });
    EXPECT_EQ(performer, listener.get());
    root->resetContent();
    EXPECT_EQ(root->loadingState(), "Initial");
    // Resetting the container reaches its children too.
    EXPECT_FALSE(second->loading->isCurrent());
}
