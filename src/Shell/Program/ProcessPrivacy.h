#pragma once

// Memory holds card numbers, passwords and PINs.
void forbidCoreFiles();

// Other users can read a process's arguments, and links contain PINs and sign-in tokens. Qt gets copies.
void hideArguments(int argc, char **argv);
