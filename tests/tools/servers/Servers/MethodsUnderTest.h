#pragma once

#include "servers/Methods/ServerMethods.h"
#include "servers/World/World.h"

#include <gtest/gtest.h>

// Calls methods of the stand-in servers without HTTP. All tests of a program share one world, which takes long to make.
class MethodsUnderTest : public testing::Test
{
protected:
    ~MethodsUnderTest() override { world().resetState(); }

    static World &world()
    {
        static World world(1);
        return world;
    }
    static QVariant call(const QString &method, const QVariantMap &arguments)
    {
        return callServerMethod(ServerCall(method, arguments, "https://web"), world());
    }
};
