#pragma once

#include <gtest/gtest.h>

#include <QFile>

inline const QString repository = QStringLiteral(REPOSITORY_DIR);

inline QString contentOf(const QString &path)
{
    QFile file(path);
    EXPECT_TRUE(file.open(QFile::ReadOnly)) << qPrintable(path);
    return QString::fromUtf8(file.readAll());
}
