#include "Platform/Host/InstanceLock.h"

#include <gtest/gtest.h>

#include <QEventLoop>
#include <QTemporaryDir>
#include <QTimer>

TEST(InstanceLockTests, SecondStartIsRefusedAndNotifiesFirst)
{
    const QTemporaryDir data;
    const QString folder = data.filePath("new"), otherFolder = data.filePath("other");
    {
        InstanceLock first(folder);
        EXPECT_FALSE(first.isAnotherInstanceRunning());
        QEventLoop loop;
        first.onSecondStart([&] { loop.quit(); });
        QTimer::singleShot(10000, &loop, [&] { loop.exit(1); });

        EXPECT_FALSE(InstanceLock(otherFolder).isAnotherInstanceRunning());
        EXPECT_TRUE(InstanceLock(folder).isAnotherInstanceRunning());
        EXPECT_EQ(loop.exec(), 0);
        EXPECT_TRUE(InstanceLock(folder).isAnotherInstanceRunning());
    }
    EXPECT_FALSE(InstanceLock(folder).isAnotherInstanceRunning());
}
