/*
 * Plays short sounds through one effect object per name, kept as a named child of the application
 * object, so that later calls find and replay it.
 */
#include "Platform/Sound/SystemSound.h"

#include "Platform/Storage/AppFolders.h"

#include <QCoreApplication>
#include <QSoundEffect>

void SystemSound::play(const QString &name)
{
    if (AppFolders::areTemporary())
        return;
    auto *effect = QCoreApplication::instance()->findChild<QSoundEffect *>(name);
    if (!effect) {
        effect = new QSoundEffect(QCoreApplication::instance());
        effect->setObjectName(name);
        effect->setSource(QUrl::fromLocalFile(AppFolders::resources() + "/sounds/" + name + ".wav"));
    }
    effect->play();
}
