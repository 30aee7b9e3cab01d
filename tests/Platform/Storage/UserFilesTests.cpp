/*
 * Checks that names unfit for files are cleaned before saving, so that the text lands in the
 * Documents folder itself.
 */
#include "Platform/Storage/UserFiles.h"

#include <gtest/gtest.h>

TEST(UserFilesTests, SavesAnyNameAsVisibleFileInFolder)
{
    const QString folder = UserFiles::path(UserFiles::Folder::Documents);
    // The order matters: the third name also becomes Old Mill, which is taken by then, so it gets
    // a 2. The question mark leaves nothing usable, so a fixed name steps in.
    for (const auto &[name, expected] : {std::pair("Bed & Breakfast", "Bed & Breakfast.txt"),
                                         {"../Old Mill", "Old Mill.txt"},
                                         {"../../.Old\nMill", "Old Mill 2.txt"},
                                         {"?", "Resvana.txt"}}) {
        const UserFiles::Saved saved = UserFiles::save(UserFiles::Folder::Documents, name, "txt", "text");
        EXPECT_EQ(saved.error, Error()) << name;
        EXPECT_EQ(saved.path, folder + u'/' + expected);
    }
}
